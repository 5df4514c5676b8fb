#pragma once
#include "game/tutorials/targets/TutorialTarget.h"

class PlayerTankWeapon;
namespace Logic::Weapon {
class WeaponGeneric;
}

// Stands beside the player's launcher. While a lesson gives it a test, the dots are green or red by that.
class TutorialAimTarget : public GameTutorial::Targets::TutorialTarget {
 public:
  Ref<Transform> aimPosition;                    // where shots leave
  Ref<Logic::Weapon::WeaponGeneric> tankWeapon;  // none: that of its own object
  FIELDS(TutorialAimTarget, TutorialTarget, aimPosition, tankWeapon)

  std::function<bool(Vector2 shootVector)> Checking;

  Ref<PlayerTankWeapon> TankWeapon() const;  // none where the launcher rides on no tank
};
