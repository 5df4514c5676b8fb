/*
 * Works out how hard and which way a shell flies from where the launcher stands, then fires it and
 * kicks the tube. GetCannonShootForce stores its result in cannonShootForce, and
 * GetShootingVelocity multiplies a direction by it, so the force has to be set before FireShell
 * asks for a velocity. WeaponShoot hands the loaded shell to FireShell, reports it to the base
 * controller and lets go of it. Manual shots get their mortar setup and their recoil through two
 * event handlers instead.
 */
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponMortar::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                             Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  InitProjectileInManualShot.Add(this, &Self::OnManualShotInitProjectile);
  ManualShot.Add(this, &Self::OnManualShot);
}

void UniversalWeaponMortar::OnManualShotInitProjectile(ProjectileRef projectile) {
  if (projectile) projectile->SetAsMortarProjectile();
}

void UniversalWeaponMortar::GetCannonAimingDistance() { cannonRotationAngle = launcher->transform.LocalAngle() + 180; }

// The farther from the tower and the lower it stands, the harder it shoots.
void UniversalWeaponMortar::GetCannonShootForce() {
  float skill = isStupid ? Random::Shared().Range(0.85f, 0.95f) : 1;
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (!launcherPart || !launcher || !level) return;

  // These ranges stand in when the level has no tower or no player to measure from.
  RangedFloat reach{-45, -40}, heights{-5, 5};
  Ref<Transform> player, tower = level->towerPosition;
  if (!level->playerCharacters.empty() && level->playerCharacters.front())
    player = level->playerCharacters.front()->transform;
  // Measured from a fixed place, the force would grow without end along the tank's road.
  if (!tower && IsActiveScene(SceneIndex::TankMode)) tower = player;
  // With the tower at x = 0 the range is 10 to 75, so a launcher at 42.5 gets far = 0.5. Nothing
  // clamps the share: beyond 75 it passes 1 and the force keeps growing.
  if (tower) reach = RangedFloat(10, 75) + tower->Position().x;
  if (player) heights = RangedFloat(-15, 15) + player->Position().y;

  Vector2 place = launcher->transform.Position();
  float far = (place.x - reach.minValue) / reach.RangeLength();
  float low = 1 - (place.y - heights.minValue) / heights.RangeLength();
  // With far and low both 0.5 the sum is 260 to 310, as distance adds 100 and height 10 to the
  // random part.
  cannonShootForce = skill * shootForceMultiplier * (Random::Shared().Range(150.0f, 200.0f) + 200 * far + 20 * low);
  cannonShootForce *= ForceForLean();
}

// On one wheel it leans back, and would lob every shell too steeply to reach the tower.
float UniversalWeaponMortar::ForceForLean() {
  // For a unit direction x * y is half the sine of twice the angle, to which the range on level
  // ground is proportional. The floor of 0.1 keeps the division below from blowing up near the
  // vertical.
  auto reach = [](Vector2 way) { return std::max(std::fabs(way.x * way.y), 0.1f); };
  Vector2 way = GetShootingDirection();
  // Range grows with the square of the speed, hence the root. A tube meant for 45 degrees but
  // leaning to 75 has 0.5 against 0.25, and shoots 1.41 times as hard.
  return std::sqrt(reach(way.Rotated(-launcher->transform.LocalAngle())) / reach(way));
}

Vector2 UniversalWeaponMortar::GetShootingDirection() { return Direction(projectileSpawnPosition->Angle() + 90); }

Vector2 UniversalWeaponMortar::GetShootingVelocity(Vector2 trajectoryDirection) {
  // The first direction that isn't zero wins. It is not normalised, so its length scales the speed
  // too.
  for (Vector2 direction : {trajectoryDirection, overrideShootDirection})
    if (direction.SquaredLength() >= 1e-10f) return direction * cannonShootForce;
  return GetShootingDirection() * cannonShootForce;
}

Vector2 UniversalWeaponMortar::GetPredictionProjectilePosition() {
  Vector2 local = projectileSpawnPosition->LocalPosition();
  return Vector2(launcher->transform.Position()) - Direction(cannonRotationAngle) * local.x - Vector2{0, local.y};
}

void UniversalWeaponMortar::WeaponShoot() {
  if (!projectileSettings.isPreload && IsLoadedProjectileTakenAway()) UniversalWeaponCannon::LoadProjectileToWeapon();
  FireShell(loadedProjectile, *projectileSpawnPosition, *launcher);
  baseController->OnProjectileShooted(*this, loadedProjectile, projectileSettings.type);
  // Cleared only after the report, which passes this same shell on.
  loadedProjectile = nullptr;
  weaponAimingStarted = false;
}

void UniversalWeaponMortar::FireShell(ProjectileRef shell, const Transform& muzzle, const SceneObject& tube) {
  // Only a preloaded shell must be active already; another kind is switched on further down.
  if (!shell || (projectileSettings.isPreload && !shell->object.IsActive())) return;
  if (isShootEffectEnabled) {
    Vector2 back = tube.transform.Position() - muzzle.Position();
    EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, muzzle.Position(), 3, back.Angle());
  }
  TellOperatorsOfShot();
  shell->object.SetActive(true);
  shell->SetAsMortarProjectile();
  shell->Shoot(GetShootingVelocity({}), true);
  if (hasManualTarget) shell->SetTarget(manualTargetPosition);
  if (!soundEffectName.empty()) SoundsManager::PlaySound(soundEffectName, {.volume = soundEffectVolume});
  Kick(tube);
}

void UniversalWeaponMortar::Kick(const SceneObject& tube) const {
  if (Ref<Body> body = tube.Get<Body>(); body && isRecoil) body->ApplyImpulse({0, recoilForce});
}

}  // namespace Logic::Weapon::UniversalWeapon
