/*
 * Runs a bow from set-up to wreck. A borrowed bolt is seated at projectilePosition, the drag sets
 * its impulse and draws the string, and Shoot hands it over and lets the string go. The member
 * projectile holds the loaded bolt and is emptied before the bolt is fired, swapped or dropped, so
 * that the next drag can load another. InitializeWeapon must come before SpawnWeapon, which uses
 * the string found there.
 */
#include "game/player/launchers/ballistas/PlayerBallistaBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/skin/Bowstring.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/harpoons/BallistaHarpoonDouble.h"
#include "runtime/object/Layers.h"

namespace Logic::Weapon::Ballista {

void PlayerBallistaBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  // Comes first, to measure the hinge's range from the starting angle before any control can turn
  // the bow.
  ReadHinge();
  BallistaBase::InitializeWeapon(projectileControl, controller);
  PrepareControl();
  bowString = projectilePosition->Get<Bowstring>();
  if (bowString) {
    bowString->InitString(true);
    bowString->EnableString();
  }
  lastAimingRotation = ballistaLauncher->transform.LocalAngle();
  launcherPart = ballistaLauncher->Get<WeaponPart>();
  launcherPart->SetAsLauncher();
  launcherRigidbody = ballistaLauncher->Get<Body>();
}

void PlayerBallistaBase::SpawnWeapon() {
  SwivelLauncher::SpawnWeapon();
  bowString->PlayerProjectileLaunched();
  for (const auto& character : weaponCharacters) character->ResetCharacter();
}

void PlayerBallistaBase::GetShootDistance() {
  // Both the preview and the shot use this impulse. A power of 20 gives 20 * 15 = 300 along the
  // muzzle's right axis. The string follows the share of the pull instead, which stays at 1 or
  // below.
  float power = PowerOfPull(GameMath::playerBallistaMinShootPower, GameMath::playerBallistaPowerCoef,
                            GameMath::playerBallistaMaxShootPower);
  shootPower = Vector2(projectilePosition->Right()) * (power * 15);
  bowString->SetPlayerShootForce(PullShare());
}

Ref<Projectile::BaseProjectile> PlayerBallistaBase::BorrowProjectileFromPool(ProjectileType) {
  projectile = Seat(LevelProjectileControl()->GetProjectileFromPlayerPool(), projectilePosition);
  if (projectile) SoundsManager::PlaySound("PlayerBallista_Aiming");
  return projectile;
}

void PlayerBallistaBase::Aiming(Vector2 shootVector) {
  // With the bolt inactive, dots left from an earlier frame are cleared instead of redrawn.
  if (projectile && !projectile->object.IsActive()) return ClearAim();
  SwivelLauncher::Aiming(shootVector);
}

void PlayerBallistaBase::ProjectileChanged() {
  if (!projectile) return;
  // A double harpoon brings a partner that projectile does not refer to. It goes back to the pool
  // first and the link is cut, while the twin is still at hand.
  if (auto* twin = dynamic_cast<Projectile::BallistaHarpoonDouble*>(projectile.Get());
      twin && twin->OtherProjectile()) {
    twin->OtherProjectile()->ReturnToPool();
    twin->ResetOtherProjectile();
  }
  std::exchange(projectile, nullptr)->ReturnToPool();
  BorrowProjectileFromPool(ProjectileType::None);
}

void PlayerBallistaBase::Shoot() {
  TellCrewOfShot();
  // With no bolt loaded, the token, the event and the sound are skipped, but the finger and the
  // string are still reset.
  if (Ref<Shot> bolt = std::exchange(projectile, nullptr)) {
    bolt->SetStatisticsShotToken(RegisterShotToStatistic());
    bolt->Shoot(shootPower, true);
    EventManager::PlayerShot(this, bolt, false);
    if (!ShotSound().empty()) SoundsManager::PlaySound(ShotSound(), {.volume = ShotSoundVolume()});
  }
  ResetControlFinger();
  bowString->PlayerProjectileLaunched();
  // DeltaAngle brings the angle into the range around zero: 350 is kept as -10.
  lastAimingRotation = DeltaAngle(0, ballistaLauncher->transform.LocalAngle());
  InfoGameplayController::instance->Shoot();
}

void PlayerBallistaBase::WeaponDestroyed() {
  if (!isDestroyed) Collapse();
}

// The bolt pops up out of the breaking bow. It falls through the wreck, which it would push apart, and comes to lie on
// the deck.
void PlayerBallistaBase::FreeLoadedCatapult() {
  ForgetIfBroken(projectile);
  if (Ref<Shot> bolt = std::exchange(projectile, nullptr)) {
    // No shot was fired, so the bolt gets the dummy token instead of registering a new one.
    bolt->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
    bolt->ProjectileFallAfterDestor({0, 65}, 100, false);
    bolt->ChangeLaunchedSide(::GameSide::None);
    bolt->object.SetLayer(Layers::Number("PartLayer 2"));
    // Comes after the change of side and layer, so that the collider wakes with both already in
    // place.
    bolt->ActivatePhysicCollider();
    controlFinger = noFinger;
  }
  ClearAim();
}

}  // namespace Logic::Weapon::Ballista
