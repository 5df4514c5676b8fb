/*
 * Keeps a saw rolling until its hit points are used up, then has its disabler clear it away.
 */
#include "game/projectiles/saws/SawMobileProjectile.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/object/Layers.h"

namespace Logic::Projectile {

void SawMobileProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  SawSimpleProjectile::InitProjectileInPool(projectileControll);
  relatedDisabler->minTime = 5;
  relatedDisabler->maxTime = 8;
}

void SawMobileProjectile::ChangeLaunchedSide(GameSide side) {
  SawSimpleProjectile::ChangeLaunchedSide(side);
  // The base call gives the teeth the saw's own layer, so this layer has to be set after it.
  if (side == GameSide::None || side == GameSide::Player1)
    ChangeTeethLayer(Layers::Number("PlayerUnitProjectileLayer"));
}

void SawMobileProjectile::StopProjectile() {
  // Each hit past the limit calls this again, so only the first may start the clearing; spawning
  // resets the flag.
  if (std::exchange(projectileStopped, true)) return;
  relatedDisabler->DisableClearing();
  relatedDisabler->EnableClearing(0.5f);
}

}  // namespace Logic::Projectile
