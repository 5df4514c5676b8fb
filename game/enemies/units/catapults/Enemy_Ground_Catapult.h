#pragma once
#include "game/enemies/units/catapults/WheeledCatapult.h"

namespace Logic::Weapon::Catapult {

// The open catapult on wheels. Frost on one wheel stops all.
class Enemy_Ground_Catapult : public WheeledCatapult {
 public:
  bool invertSpoonAngle = false;  // its angle falls as it is drawn
  float aimingAngleFix = 0;       // added to the sine of half the spoon's angle
  FIELDS(Enemy_Ground_Catapult, WheeledCatapult, invertSpoonAngle, aimingAngleFix)

  void UnPauseWeaponMoving() override { OnMovingPartUnFrozen(); }
  void OnMovingPartFrozen() override;
  void OnMovingPartUnFrozen() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }
  void CharacterKilled(Character::CharacterBase& character) override;

 protected:
  const char* DrivingSound() const override { return "EnemyGround1_Movement"; }
  bool HasPassed(float x) const override { return catapultSpoons.front()->transform.Position().x < x; }
  void SetSpoonRotation(int spoonIndex) override;
  void WindUp(int spoonIndex) override;
  bool CheckSpoonRotation(int spoonIndex) const;
};

}  // namespace Logic::Weapon::Catapult
