/*
 * Holds a fireball back once SelectForTeleport has taken it: its mover is stopped then and after
 * each Shoot, until ReturnToPool frees it.
 */
#include "game/projectiles/bombs/BigFireballProjectile.h"

namespace Logic::Projectile {

void BigFireballProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  MagicBallProjectile::Shoot(shootVelocity, isSpent);
  if (!isCanFly) Mover().Stop();
}

void BigFireballProjectile::SelectForTeleport(SceneObject&) {
  isCanFly = false;
  Mover().Stop();
}

void BigFireballProjectile::ReturnToPool() {
  MagicBallProjectile::ReturnToPool();
  isCanFly = true;
}

}  // namespace Logic::Projectile
