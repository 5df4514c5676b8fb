#pragma once
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"

namespace Logic::Projectile {

// A bolt that brings one of the weapon's plain projectiles along, on a higher way.
class BallistaHarpoonDouble : public BallistaHarpoonSimple {
  FIELDS(BallistaHarpoonDouble, BallistaHarpoonSimple)

 public:
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;

  Ref<BaseProjectile> OtherProjectile() const { return otherProjectile; }
  void ResetOtherProjectile() { otherProjectile = nullptr; }

 private:
  Ref<BaseProjectile> otherProjectile;
};

}  // namespace Logic::Projectile
