/*
 * Fires the loaded projectile by the calculated direction and force, and lists it among the
 * player's projectiles until it returns.
 */
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/modes/tank/subweapons/aiming/IShootCalculator.h"
#include "game/modes/tank/subweapons/firing/IProjectileLoader.h"

namespace AutomaticWeapons {

namespace {
// No member, for a shot may outlive its gun.
void ForgetReturnedShot(IProjectileLoader::Shot shot) {
  if (InfoGameplayController::instance) std::erase(InfoGameplayController::instance->playerProjectiles, shot);
  // Projectiles are used again, so a callback left here would pile up with the one added at the
  // next shot.
  shot->BaseReturned.Remove(&ForgetReturnedShot);
}
}  // namespace

void ProjectileSingleShooter::Shoot() {
  IProjectileLoader::Shot shot = loader->CachedResult();
  if (!shot) return Dev::Logger::LogError("Projectile loader not loaded projectile for" + Host()->Name());
  const Calculations& flight = calculator->CachedResult();
  shot->object.SetActive(true);
  shot->SetStatisticsShotToken(Logic::Global::PlayerShotsStatisticUpdater::DummyShotToken());
  // Mass cancels out: a force of 60 on a mass of 2 gives 120, and 120 / 2 is 60 again.
  shot->Shoot(flight.ShootDirection * flight.ShootForce * shot->GetBody()->Mass(), true);
  shot->BaseReturned.Add(&ForgetReturnedShot);
  auto& flying = InfoGameplayController::instance->playerProjectiles;
  if (std::ranges::count(flying, shot) == 0) flying.push_back(shot);  // an arrow has joined by itself
  // Comes before the exit, so that listeners have reset themselves when the next state begins.
  Shot({this});
  InternalExit();
}

}  // namespace AutomaticWeapons
