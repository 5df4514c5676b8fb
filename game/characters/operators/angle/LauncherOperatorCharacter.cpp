/*
 * Drives the pose through an animator parameter instead of playing a clip at a time. Each
 * permitted frame NextAim picks one source and AnimatorControll writes its value to the parameter.
 * A hinge or a cannon is read directly, while a told value becomes a target that is approached
 * step by step.
 */
#include "game/characters/operators/angle/Island_Cannon_Character.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/HingeJoint.h"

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

void LauncherOperatorCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  Island_Cannon_Character::InitCharacter(weapon);
  HideGripIfWanted();
}

void LauncherOperatorCharacter::HideGripIfWanted() {
  // Asked at the start and again in each followed frame, so a grip that was shown meanwhile
  // disappears again.
  if (disableDrin && weaponControlHolder) weaponControlHolder->SetActive(false);
}

void LauncherOperatorCharacter::SetCharacterAnimationTime(float value) {
  // Takes a share, not an angle as the base does, so the launcher's limits play no part. Inverted,
  // 0.25 becomes 0.75 before it is mapped to the clip's stretch.
  TargetAnimationTime = Lerp(minAnimationTime, maxAnimationTime, Oriented(value));
}

void LauncherOperatorCharacter::AnimatorControll() {
  HideGripIfWanted();
  animatorController->Set(animationTimeParameter, NextAim());
}

float LauncherOperatorCharacter::NextAim() {
  // With limits of -20 and 40, a hinge at 10 gives 30 / 60 = 0.5. The inversion is not applied to
  // a hinge.
  if (launcherJoint)
    return InverseLerp(launcherJoint->limits.lower, launcherJoint->limits.upper, launcherJoint->Angle());
  if (cannon) return Oriented(cannon->NormalizedLimitedLauncherRotation());
  // Moves by at most animationSpeed a call and stops exactly at the target.
  return CurrentAnimationTime = MoveTowards(CurrentAnimationTime, TargetAnimationTime, animationSpeed);
}

}  // namespace Logic::Character
