#pragma once
#include "game/characters/operators/angle/Island_Cannon_Character.h"

class HingeJoint;
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponCannon;
}

namespace Logic::Character {

// Hands the turn of a launcher, from 0 to 1, to his animator. He reads it off a hinge, else off a cannon, else he is
// told.
class LauncherOperatorCharacter : public Island_Cannon_Character {
 public:
  std::string animationTimeParameter = "time";
  Ref<HingeJoint> launcherJoint;
  Ref<Weapon::UniversalWeapon::UniversalWeaponCannon> cannon;
  bool disableDrin = false;  // his grip stays hidden
  FIELDS(LauncherOperatorCharacter, Island_Cannon_Character, animationTimeParameter, launcherJoint, cannon, disableDrin)

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void SetCharacterAnimationTime(float value) override;

 protected:
  void AnimatorControll() override;

 private:
  void HideGripIfWanted();
  float NextAim();
  float Oriented(float share) const { return inverseAnimation ? 1 - share : share; }
};

}  // namespace Logic::Character
