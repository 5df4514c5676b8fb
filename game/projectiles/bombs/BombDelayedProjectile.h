#pragma once
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A bomb that sticks in the ground and lets its fuse burn down. On anything else it goes off at once.
class BombDelayedProjectile : public BombProjectile {
 public:
  Ref<Transform> stuckPosition;  // its point, which enters the ground
  float DetonatingDelay = 3;
  FIELDS(BombDelayedProjectile, BombProjectile, stuckPosition, DetonatingDelay)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;

 private:
  bool TryStick(Collider& collider, Vector2 hitPoint);

  int stuckLayers = 0;
  Tween settling, fuse;
};

}  // namespace Logic::Projectile
