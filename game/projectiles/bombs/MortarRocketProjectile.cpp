#include "game/projectiles/bombs/MortarRocketProjectile.h"

namespace Logic::Projectile {

void MortarRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  followTrajectory = true;
  BombProjectile::Shoot(shootVelocity, isSpent);
}

}  // namespace Logic::Projectile
