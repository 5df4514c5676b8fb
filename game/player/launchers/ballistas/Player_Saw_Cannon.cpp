#include "game/player/launchers/ballistas/Player_Saw_Cannon.h"

#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon::Ballista {

// The blade lies before the bow while it is aimed, and flies behind what it cuts.
Ref<Projectile::BaseProjectile> Player_Saw_Cannon::BorrowProjectileFromPool(ProjectileType type) {
  borrowedProjectile = PlayerBallistaBase::BorrowProjectileFromPool(type);
  if (auto* saw = dynamic_cast<Projectile::SawSimpleProjectile*>(borrowedProjectile.Get())) {
    saw->OverrideProjectileInfo(-1, -1, sawChargeTime, sawRotationMultiplier, -1);
    saw->overridedDamagePercent = sawDamageMultiplier;
    saw->Get<SpriteRenderer>()->order = 110;
  }
  return borrowedProjectile;
}

void Player_Saw_Cannon::GetShootDistance() {
  PlayerBallistaBase::GetShootDistance();
  shootPower = shootPower * shootForceMultiplier;
}

void Player_Saw_Cannon::Shoot() {
  if (borrowedProjectile) borrowedProjectile->Get<SpriteRenderer>()->order = -32000;
  PlayerBallistaBase::Shoot();
  borrowedProjectile = nullptr;
}

}  // namespace Logic::Weapon::Ballista
