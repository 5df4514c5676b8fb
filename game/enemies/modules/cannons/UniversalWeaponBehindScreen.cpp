/*
 * Sends one rocket to a given point for each call of SpawnRocket: it loads the rocket beyond the
 * right edge, gives it a path, launches it and lets go of it.
 */
#include "game/enemies/modules/cannons/UniversalWeaponBehindScreen.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBehindScreen::SpawnRocket(Vector3 destination) {
  if (isDestroyed || baseController->IsGameEnded()) return;
  // With the right edge at 10 the rocket starts at x = 16. The place is set before loading, since
  // the path begins where the loaded rocket lies.
  projectileSpawnPosition->SetPosition({InfoGameplayController::instance->HorizontalExtendRight() + 6, 0, 0});
  LoadProjectileToWeapon();
  if (!loadedProjectile) return;
  // A projectile of another kind makes this cast throw.
  auto& rocket = dynamic_cast<Projectile::SelfDirectedRocketProjectile&>(*loadedProjectile);
  rocket.IsCanOutOfScreen = true;
  rocket.GetBody()->SetKind(BodyKind::Kinematic);
  rocket.movingPath = GetFlyPath(destination);
  rocket.ChangeLaunchedSide(GameSide::AI);
  rocket.object.SetActive(true);
  rocket.Shoot({}, false);
  baseController->OnProjectileShooted(*this, loadedProjectile, projectileSettings.type);
  loadedProjectile = nullptr;
}

// Uses the loaded rocket unchecked, so load first. The middle point lies at x = 0, at a random
// height from 5 to 20.
std::vector<Vector3> UniversalWeaponBehindScreen::GetFlyPath(Vector3 destination) const {
  return {
      loadedProjectile->transform.Position(), {0, static_cast<float>(Random::Shared().Range(5, 20)), 0}, destination};
}

}  // namespace Logic::Weapon::UniversalWeapon
