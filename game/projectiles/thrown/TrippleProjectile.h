#pragma once
#include "game/projectiles/StoneProjectile.h"

namespace Logic::Projectile {

// A stone that takes one of the player's plain shots along, on a higher arc.
class TrippleProjectile : public StoneProjectile {
  FIELDS(TrippleProjectile, StoneProjectile)

 public:
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

 private:
  Ref<BaseProjectile> TakeCompanion();

  Ref<BaseProjectile> otherProjectile;  // from the parking to the shot
};

}  // namespace Logic::Projectile
