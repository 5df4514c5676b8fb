#pragma once
#include "game/level/props/ICollisionDetector.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

class ChildToParentCollision;
class TankModeRemoteExplosiveObstaclePart;

// A box with a plunger. Anything solid may press that, and so blow up the charges of its construction.
class TankModeRemoteDetonatorObstaclePart : public TankModeObstaclePart, public ICollisionDetector {
 public:
  Ref<ChildToParentCollision> buttonCollider;
  Ref<Transform> button, pressedButtonPositionProvider;
  FIELDS(TankModeRemoteDetonatorObstaclePart, TankModeObstaclePart, buttonCollider, button,
         pressedButtonPositionProvider)

  void Initialize(WeaponPartMaterial material) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;

 private:
  void CollectExplosives();
  void OnButtonPressed();

  std::vector<Ref<TankModeRemoteExplosiveObstaclePart>> explosive;
  bool isTriggered = false;
};
