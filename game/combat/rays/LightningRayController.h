#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/core/util/CancellationTokenSource.h"
#include "runtime/object/SceneObject.h"

class LightningBolt;
class LineRenderer;

// Lightning between two points or two moving things. Whoever takes one sets its sides, and then its MaxDistance.
class LightningRayController : public Component, public IPoolable {
 public:
  Ref<Transform> start, end;  // made when they are missing
  std::vector<Ref<LineRenderer>> lines;
  float widthLine = 0.2f;
  float DelayToDestroy = 0.7f;
  float maxDistane = 0;  // it breaks at twice this length
  FIELDS(LightningRayController, Component, start, end, lines, widthLine, DelayToDestroy, maxDistane)

  float MaxDistance() const { return maxDistane; }
  void SetMaxDistance(float distance) { maxDistane = distance; }
  void SetSides(Transform& startTransform, Transform& endTransform, float width);
  void SetSides(Vector3 startPosition, Vector3 endPosition, float width);
  // Cancelled when the ray goes back to its pool.
  ::CancellationToken CancellationToken() const { return cancellationTokenSource.Token(); }

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnCreated() override;
  void OnFrame() override;

 private:
  void SetWidth(float width);
  void Strike(float width);
  void ScheduleReturn();

  bool autoDestroyCalled = false;
  std::vector<Ref<LightningBolt>> lightnings;
  CancellationTokenSource cancellationTokenSource;
};
