/*
 * Slides a mast out on a motor and spreads a shield at its end. Raise turns the motor outward and
 * SpreadWhenOut waits for the limit before it activates the shield, while deactivating cancels
 * that wait, takes the shield down and reverses the motor. An independent module runs the cycle
 * itself through Recharge, OnFrame and WorkForAWhile. While the mast's part is frozen the steps
 * wait, and actualSliderMotor keeps the motor to go on with.
 */
#include "game/enemies/modules/defences/UniversalShieldSlider.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalShieldSlider::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                             Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  // With the default speed of -1 the mast goes out at -1, comes in at 1 and stands at 0 while
  // frozen.
  sliderMotorActivate = {sliderMovingSpeed, 10000};
  sliderMotorDeactivate = {-sliderMovingSpeed, 10000};
  sliderMotorInactive = {0, 10000};
  Slide(sliderMotorDeactivate);
  shield->object.SetActive(false);
  weaponisRecharged = false;
}

void UniversalShieldSlider::Reset() {
  UniversalWeaponBase::Reset();
  shield->Deactivate();
  shield->ForgetHits();
  shield->object.SetActive(false);
  Slide(sliderMotorDeactivate);
  isActive = false;
}

// Sets the joint and the remembered motor together. OnPartFrozen writes to the joint alone, so
// that a thaw can restore the last order, even one given during the frost.
void UniversalShieldSlider::Slide(JointMotor motor) { moveSlider->motor = actualSliderMotor = motor; }

void UniversalShieldSlider::StartWeaponRecharge(bool) {
  if (!isIndependent) return;
  float rechargeTime = FastOrStandardRechargeTime();
  BeginRecharge(Recharge(rechargeTime), rechargeTime, isFastShoot);
}

Routine UniversalShieldSlider::Recharge(float seconds) {
  // Frost during the delay does not stop the clock, but the second wait holds the charge back
  // until it ends.
  co_await UntilCarrierThaws();
  co_await Seconds(seconds);
  co_await UntilCarrierThaws();
  weaponisRecharged = true;
}

Routine UniversalShieldSlider::UntilCarrierThaws() {
  co_await While([this] { return moveSliderPart->IsFrozen(); });
}

void UniversalShieldSlider::OnFrame() {
  if (!isIndependent || !MayWork()) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = moveSliderPart->transform.Position();
  // Out of view the aim is dropped. In view, the exchange returns the old value, so with a charge
  // and the flag still false the first frame only sets it, and a later one raises the shield.
  if (place.y >= view.VerticalExtend() || place.x >= view.HorizontalExtendRight()) {
    weaponAimingStarted = false;
  } else if (weaponisRecharged && std::exchange(weaponAimingStarted, true)) {
    ActivateShield();
    StartRoutine(WorkForAWhile());
    weaponisRecharged = false;
  }
}

bool UniversalShieldSlider::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded()) return false;
  if (!isShootingWhenCharacterFrozen && IsFirstOperatorFrozen()) return false;
  // CheckLauncherDestroyed also acts: it destroys the module once its mast is gone. The test of
  // isDestroyed above keeps that from being repeated.
  if (CheckLauncherDestroyed() || !weaponIsActive || IsStoppedByCrewDeath() || moveSliderPart->IsFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

bool UniversalShieldSlider::CheckLauncherDestroyed() {
  if (!moveSliderPart->IsDestroyed()) return false;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) StartRoutine(StartEscapeCharacter());
  return true;
}

Routine UniversalShieldSlider::WorkForAWhile() {
  co_await Seconds(workingDuration);
  DeactivateShield();
  // The recharge starts with the order to retreat and does not wait until the mast is in.
  StartWeaponRecharge(false);
}

void UniversalShieldSlider::ActivateShield() {
  activateShieldRoutine.Stop();
  activateShieldRoutine = StartRoutine(ActivateShieldRoutine());
}

Routine UniversalShieldSlider::ActivateShieldRoutine() {
  // Set before the wait for a thaw, so that DeactivateShield can already call off a mast that has
  // not moved yet.
  isActive = true;
  co_await Raise();
}

Routine UniversalShieldSlider::Raise() {
  co_await UntilCarrierThaws();
  Slide(sliderMotorActivate);
  // The wait for the limit runs as a routine of its own, so Raise returns at once. An older wait
  // is stopped, or the shield would be spread twice.
  spreading.Stop();
  spreading = StartRoutine(SpreadWhenOut());
}

Routine UniversalShieldSlider::SpreadWhenOut() {
  co_await Until([this] { return moveSlider->AtLimit() == LimitState::Lower; });
  co_await UntilCarrierThaws();
  shield->object.SetActive(true);
  SoundsManager::PlaySound(shieldActivateSound);
  shield->Activate(false);
}

void UniversalShieldSlider::DeactivateShield() {
  if (!std::exchange(isActive, false)) return;
  // A raise still waiting for a thaw would otherwise send the mast out after this order.
  activateShieldRoutine.Stop();
  deactivateShieldRoutine = StartRoutine(DeactivateShieldRoutine());
}

Routine UniversalShieldSlider::DeactivateShieldRoutine() {
  co_await UntilCarrierThaws();
  spreading.Stop();
  shield->Deactivate();
  Slide(sliderMotorDeactivate);
}

void UniversalShieldSlider::OnPartFrozen(WeaponPart& part) {
  if (&part == moveSliderPart.Get()) moveSlider->motor = sliderMotorInactive;
}

void UniversalShieldSlider::OnPartUnFrozen(WeaponPart& part) {
  if (&part == moveSliderPart.Get()) moveSlider->motor = actualSliderMotor;
}

}  // namespace Logic::Weapon::UniversalWeapon
