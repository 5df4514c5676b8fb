#pragma once
#include <array>

#include "runtime/object/SceneObject.h"

class PolygonCollider;

namespace Logic::Additional {

// The trigger around the field, which takes back whatever leaves it. It also keeps the ground's outline, for a digger
// to cut pits into.
class GameBounds : public Component {
 public:
  enum Corners { BottomLeft = 0, TopLeft = 1, TopRight = 2, BottomRight = 3 };

  Ref<PolygonCollider> groundCollider;  // of outlines with these four corners; its object stands at x = 0
  FIELDS(GameBounds, Component, groundCollider)

  void MakeGroundPit(float pitToPos) { MakeGroundPit(defaultCornersPos[BottomLeft].x, pitToPos); }
  void MakeGroundPit(float pitMinPos, float pitMaxPos);
  void MakeGroundPit(Vector2 position, float radius) { MakeGroundPit(position.x - radius, position.x + radius); }
  void ResetGround();
  float GroundHeight() const;  // in the world

  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  std::array<Vector2, 4> defaultCornersPos;
};

}  // namespace Logic::Additional
