/*
 * Declares a wheeled catapult that adds a shutter to the drive, aim and throw of its base class.
 * WindUp opens it before a throw and Shoot has it closed afterwards, both by way of SetShutter.
 */
#pragma once
#include "game/enemies/units/catapults/WheeledCatapult.h"

class HingeJoint;

namespace Logic::Weapon::Catapult {

// A catapult on wheels whose spoon lies behind a shutter, which opens only for a throw.
class Enemy_Ground_Shark : public WheeledCatapult {
 public:
  Ref<HingeJoint> shutterJoint;
  FIELDS(Enemy_Ground_Shark, WheeledCatapult, shutterJoint)

  void StartWeaponMoving(float position, float speedMultiplier) override;
  void UnPauseWeaponMoving() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;

 protected:
  const char* DrivingSound() const override { return "CatapultMoving"; }
  // It arrives from higher x and counts as there 4 units early: for a target of 10, anywhere below
  // 14.
  bool HasPassed(float x) const override { return weaponParts.front()->transform.Position().x < x + 4; }
  void SetSpoonRotation(int spoonIndex) override;
  void WindUp(int spoonIndex) override;
  bool CheckSpoonRotation(int spoonIndex) const;

 private:
  static constexpr JointMotor shutterOpening{100, 20000}, shutterClosing{-200, 20000};

  Routine OpenShutter(int spoonIndex);
  Routine CloseShutter();
  void SetShutter(bool open);

  bool shutterWorking = false;
};

}  // namespace Logic::Weapon::Catapult
