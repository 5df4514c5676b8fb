#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

class LineRenderer;
class Sprite;

// A rope that hangs between two anchors: a chain of points that fall, and are pulled back to their distances. Its owner
// takes it from the pool of effects, lays it out, and moves the anchors.
class RopeLineRenderer : public Component, public IPoolable {
 public:
  Ref<Transform> StartPoint, EndPoint;
  float lineWidth = 1;
  int segmentLength = 35;     // how many points
  float ropeSegLen = 0.025f;  // from one to the next
  float forceGravityY = -1;
  FIELDS(RopeLineRenderer, Component, StartPoint, EndPoint, lineWidth, segmentLength, ropeSegLen, forceGravityY)

  // An anchor that is missing is made. It stays in the scene, for the owner to remove.
  Ref<Transform> StartPointProp();
  Ref<Transform> EndPointProp();
  void SetStartPointProp(Ref<Transform> anchor) { StartPoint = anchor; }
  void SetEndPointProp(Ref<Transform> anchor) { EndPoint = anchor; }

  Ref<Sprite> Texture() const;
  void SetTexture(Ref<Sprite> texture);
  void SetTextureTiling(Vector2 tiling);  // x: pictures a unit

  void Initialize() { Initialize(StartPointProp()->Position(), segmentLength, ropeSegLen); }
  void Initialize(Vector2 startPoint, int segmentsCount, float distance);  // hanging straight down
  void Initialize(const std::vector<Vector2>& positions);

  void DisposeOnReturnedToPool() override;
  void OnCreated() override;
  void OnFrame() override;

 private:
  struct RopeSegment {
    Vector2 posNow, posOld;
  };
  void Draw();
  void Simulate();
  void ApplyConstraint(Vector2 start, Vector2 end);

  Ref<LineRenderer> lineRenderer;
  std::vector<RopeSegment> ropeSegments;
  CachedValues cache;
};
