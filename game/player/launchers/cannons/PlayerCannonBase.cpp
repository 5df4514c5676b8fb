/*
 * Runs a barrel whose shell stays inactive from loading to firing. A drag sets the impulse along
 * the muzzle and the length of the force indicator; Shoot then wakes the shell and sends it off
 * with that impulse. Loading, aiming and clearing each switch the optional indicator, so its state
 * has to be kept in step with the finger and the loaded shell.
 */
#include "game/player/launchers/cannons/PlayerCannonBase.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/CannonShootForceIndicator.h"

namespace Logic::Weapon::Cannon {

void PlayerCannonBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  // Comes before the base's set-up, so that the range is read from the barrel's starting angle.
  InitializeLauncher();
  BallistaBase::InitializeWeapon(projectileControl, controller);
  PrepareControl();
  ClearAim();
  cannonLauncher->Get<WeaponPart>()->SetAsLauncher();
  cannonRigidbody = cannonLauncher->Get<Body>();
}

void PlayerCannonBase::GetShootDistance() {
  // The multipliers scale the two ends but not the slope between them. With the default 0.6, a
  // maximum of 50 counts as 30 once the pull passes the longest, and SetPower turns that into 30 *
  // 15 = 450.
  SetPower(PowerOfPull(GameMath::playerCannonMinShootPower * minPowerMultiplier, GameMath::playerCannonPowerCoef,
                       GameMath::playerCannonMaxShootPower * maxPowerMultiplier));
  shootPowerNormalized = PullShare();
}

void PlayerCannonBase::SetPower(float power) {
  shootPower = Vector2(projectilePosition->Right()) * (power * shootForceMultiplier);
  if (!indicator) return;
  if (projectile && !indicator->object.ActiveSelf()) indicator->ActivateIndicator();  // an earlier aim was broken off
  indicator->SetIndicatorLength(PullShare());
}

Ref<Projectile::BaseProjectile> PlayerCannonBase::BorrowProjectileFromPool(ProjectileType) {
  projectile = Seat(LevelProjectileControl()->GetProjectileFromPlayerPool(), projectilePosition);
  if (!projectile) return nullptr;
  projectile->GetBody()->SetMass(overridedMass);
  // Hidden until Shoot activates it again.
  projectile->object.SetActive(false);
  if (indicator) indicator->ActivateIndicator();
  return projectile;
}

void PlayerCannonBase::ProjectileChanged() {
  if (!projectile) return;
  std::exchange(projectile, nullptr)->ReturnToPool();
  BorrowProjectileFromPool(ProjectileType::None);
  GetShootDistance();
  // Borrowing and SetPower may both have switched the indicator on. With no finger on the control
  // nobody is aiming, so it is hidden again.
  if (controlFinger == noFinger) ClearAim();
}

void PlayerCannonBase::Shoot() {
  TellCrewOfShot();
  // The slot is emptied before firing, so the next drag finds nothing loaded and can borrow again.
  if (Ref<Shot> shell = std::exchange(projectile, nullptr)) {
    SoundsManager::PlaySound(shootSoundEffect);
    shell->SetStatisticsShotToken(RegisterShotToStatistic());
    PlayShootEffect(*projectilePosition);
    // The shell has to be active before it is given its impulse.
    shell->object.SetActive(true);
    shell->Shoot(shootPower, true);
    EventManager::PlayerShot(this, shell, false);
  }
  ResetControlFinger();
  InfoGameplayController::instance->Shoot();
}

void PlayerCannonBase::PlayShootEffect(const Transform& muzzle) const {
  if (shootEffect == EffectManager::EffectsType::None) return;
  Ref<SceneObject> effect = EffectManager::GetEffect(shootEffect, muzzle.Position(), 3, false);
  effect->transform.SetRotation(muzzle.Rotation());
  if (auto particles = effect->Get<ParticleEmitControl>()) particles->InitializeParticle(::GameSide::Player1);
}

bool PlayerCannonBase::IsAnyFrozen(const std::vector<Ref<WeaponPart>>& parts) {
  // Null entries are passed over, and an empty list counts as not frozen.
  return std::ranges::any_of(parts, [](const Ref<WeaponPart>& part) { return part && part->IsFrozen(); });
}

void PlayerCannonBase::ClearAim() {
  // Called by its qualified name to clear the inherited aim without coming back to this override.
  SwivelLauncher::ClearAim();
  if (indicator) indicator->DeactivateIndicator();
}

void PlayerCannonBase::WeaponDestroyed() {
  if (!isDestroyed) Collapse();
}

void PlayerCannonBase::FreeLoadedCatapult() {
  Drop(projectile);
  ClearAim();
}

}  // namespace Logic::Weapon::Cannon
