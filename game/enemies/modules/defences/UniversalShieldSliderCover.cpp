/*
 * Wraps a hatch around the base's mast: the hatch motor is set to open before the mast is sent
 * out, and set to close once the mast is back in. Both directions reuse the base's steps, Raise
 * and DeactivateShieldRoutine, and add the cover's joint and the operator's lever.
 */
#include "game/enemies/modules/defences/UniversalShieldSliderCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalShieldSliderCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                  Ref<IUniversalWeaponBase> stageBase) {
  UniversalShieldSlider::InitiazileWeapon(controll, stageBase);
  openCoverMotor = {openCoverSpeed, Covers::motorTorque};
  closeCoverMotor = {closeCoverSpeed, Covers::motorTorque};
  MotorWith(*coverJoint, closeCoverMotor);
  isActive = false;
}

void UniversalShieldSliderCover::Reset() {
  UniversalShieldSlider::Reset();
  MotorWith(*coverJoint, closeCoverMotor);
}

Routine UniversalShieldSliderCover::ActivateShieldRoutine() {
  if (isActive) co_return;
  PullLever();
  // A retreat still under way would pull the mast in again and close the hatch over this
  // activation.
  deactivateShieldRoutine.Stop();
  co_await While([this] { return coverPart->IsFrozen() || coverPart->IsDestroyed(); });
  MotorWith(*coverJoint, openCoverMotor);
  co_await Raise();
}

void UniversalShieldSliderCover::DeactivateShield() {
  PullLever();
  deactivateShieldRoutine.Stop();
  deactivateShieldRoutine = StartRoutine(DeactivateShieldRoutine());
}

Routine UniversalShieldSliderCover::DeactivateShieldRoutine() {
  co_await UniversalShieldSlider::DeactivateShieldRoutine();
  // The mast goes out to the lower limit, so the upper one means it is in. Closing sooner would
  // bring the hatch down on it.
  co_await Until([this] { return moveSlider->AtLimit() == LimitState::Upper; });
  MotorWith(*coverJoint, closeCoverMotor);
  isActive = false;
  // Repeated so that the mast ends with its inward motor, whatever was ordered during the wait.
  co_await UniversalShieldSlider::DeactivateShieldRoutine();
}

// As long as it depends on its host, that one moves the operator.
void UniversalShieldSliderCover::PullLever() const {
  if (Ref<Animator> animator = FirstOperatorAnimator(); animator && isIndependent) animator->Trigger("TriggerBigLever");
}

}  // namespace Logic::Weapon::UniversalWeapon
