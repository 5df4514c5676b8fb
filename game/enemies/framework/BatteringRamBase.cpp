/*
 * Carries a ram from spawn to blast. Touching the tower and losing the unit both lead to
 * ExplodeBase, which isExploded lets through once per spawn. towerTouched decides whether the loss
 * counts as suicide and is handed on to the explosion. SpawnWeapon clears these flags and the
 * charge multipliers, so a reused unit has to pass through it before its next run.
 */
#include "game/enemies/framework/BatteringRamBase.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/objects/Explosive.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::Ram {

void BatteringRamBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  explosive->InitExplosive(nullptr, ::GameSide::AI);
  if (!pauseCharacterAnimationWhenStay) return;
  // Needs at least one crew member. The speed is noted before any stop, so that ResumeCrew has a
  // value to restore even if it is called first.
  pausedAnimatorSpeed = weaponCharacters.front()->AnimatorController()->speed;
  unitGroundMoving->StartMoving.Add(this, &Self::ResumeCrew);
  unitGroundMoving->StopMoving.Add(this, &Self::PauseCrew);
}

void BatteringRamBase::ResumeCrew() { weaponCharacters.front()->AnimatorController()->speed = pausedAnimatorSpeed; }

void BatteringRamBase::PauseCrew() {
  Character::CharacterBase& driver = *weaponCharacters.front();
  float& speed = driver.AnimatorController()->speed;
  // At speed 1.2 the first stop stores 1.2 and sets 0; a second stop sees 0 and keeps the 1.2 for
  // ResumeCrew.
  if (speed != 0) pausedAnimatorSpeed = speed;  // it may be stopped twice in a row
  if (!driver.IsPlayingForcedAnim()) speed = 0;
}

void BatteringRamBase::SpawnWeapon() {
  chargeMultipliers.Clear();
  // A report still pending from the previous life would otherwise destroy the newly spawned unit.
  lateReport.Kill();
  isExploded = towerTouched = isImprisonedInBubble = false;
  explosive->ResetExplosion();
  GroundWeaponGeneric::SpawnWeapon();
  if (Ref<TankModeGroundUnitMovingLogic> steering = Get<TankModeGroundUnitMovingLogic>()) {
    steering->ObstacleDetectionOffset = 7;
    steering->ObstacleDetectionOffsetY = -3;
  }
}

void BatteringRamBase::StartWeaponMoving(float movePosition, float speedMultiplier) {
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft());
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
}

void BatteringRamBase::OnBubbleStateChanged(bool state) {
  if (state) explosive->object.SetActive(false);
  isImprisonedInBubble = true;
  GroundWeaponGeneric::OnBubbleStateChanged(state);
}

void BatteringRamBase::TowerTouched() {
  if (isExploded || std::exchange(towerTouched, true)) return;
  if (object.IsActive()) StartRoutine(ExplodeBase(delayExplode));
}

// Each critical part that it breaks here calls it again.
void BatteringRamBase::WeaponDestroyed() {
  if (isDestroyed) return;
  explosive->transform.SetParent(nullptr);
  if (!isImprisonedInBubble)
    for (const Ref<WeaponPart>& part : weaponParts) part->PartDestroyed(false);
  if (towerTouched) {
    isSuicide = true;
    // Breaking the parts above can enter this method again before the report is due; the check
    // keeps it to one report.
    if (!lateReport)
      lateReport = CallAfter(0.5f, Clock::Real, this, [this] { GroundWeaponGeneric::WeaponDestroyed(); });
  } else {
    GroundWeaponGeneric::WeaponDestroyed();
  }
  if (object.IsActive()) StartRoutine(ExplodeBase(0));
}

Routine BatteringRamBase::ExplodeBase(float delay) {
  // The flag is set before the wait, so a second routine, started during the delay or by the hit
  // below, ends here.
  if (std::exchange(isExploded, true)) co_return;
  co_await Seconds(delay);
  explosive->transform.SetParent(nullptr);
  HitAllWeaponPart(nullptr, 100000);
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(true);
  explosive->Explode(towerTouched, ChargeDamageOf(*this) * chargeMultipliers.Multiplier(),
                     WeaponDataLoader::instance->GetRamRadiusMultiplier(CatapultName(), CatapultUpgrade()));
}

float ChargeDamageOf(const IEnemyWeapon& enemy) {
  Ref<InitController> game = InitController::instance;
  // A table damage of 200 with a multiplier of 0.5 on a simplified level gives 100; with no
  // controller the factor is 1.
  float eased = game && game->IsLevelSimplified() ? game->SimplifiedDamageMultiplier() : 1;
  return WeaponDataLoader::instance->GetRamDamage(enemy.CatapultName(), enemy.CatapultUpgrade()) * eased;
}

}  // namespace Logic::Weapon::Ram
