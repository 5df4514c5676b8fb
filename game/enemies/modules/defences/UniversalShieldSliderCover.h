/*
 * Declares the mast that has to open a hatch first. It overrides the steps of the cycle but not
 * OnFrame or the recharge, so when an independent one works is still decided by the base.
 */
#pragma once
#include "game/enemies/modules/defences/UniversalShieldSlider.h"

class HingeJoint;

namespace Logic::Weapon::UniversalWeapon {

// A shield's mast below a hatch.
class UniversalShieldSliderCover : public UniversalShieldSlider {
 public:
  // The signs must differ, as both speeds drive the same hinge.
  float openCoverSpeed = 300, closeCoverSpeed = -300;
  Ref<WeaponPart> coverPart;
  Ref<HingeJoint> coverJoint;
  FIELDS(UniversalShieldSliderCover, UniversalShieldSlider, openCoverSpeed, closeCoverSpeed, coverPart, coverJoint)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void DeactivateShield() override;

 protected:
  Routine ActivateShieldRoutine() override;
  Routine DeactivateShieldRoutine() override;

 private:
  void PullLever() const;

  JointMotor openCoverMotor, closeCoverMotor;
};

}  // namespace Logic::Weapon::UniversalWeapon
