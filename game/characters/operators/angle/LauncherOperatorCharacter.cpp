#include "game/characters/operators/angle/LauncherOperatorCharacter.h"

#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Character {

void LauncherOperatorCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  Island_Cannon_Character::InitCharacter(weapon);
  HideGripIfWanted();
}

void LauncherOperatorCharacter::HideGripIfWanted() {
  if (disableDrin && weaponControlHolder) weaponControlHolder->SetActive(false);
}

void LauncherOperatorCharacter::SetCharacterAnimationTime(float value) {
  TargetAnimationTime = Lerp(minAnimationTime, maxAnimationTime, Oriented(value));
}

void LauncherOperatorCharacter::AnimatorControll() {
  HideGripIfWanted();
  animatorController->Set(animationTimeParameter, NextAim());
}

float LauncherOperatorCharacter::NextAim() {
  if (launcherJoint)
    return InverseLerp(launcherJoint->limits.lower, launcherJoint->limits.upper, launcherJoint->Angle());
  if (cannon) return Oriented(cannon->NormalizedLimitedLauncherRotation());
  return CurrentAnimationTime = MoveTowards(CurrentAnimationTime, TargetAnimationTime, animationSpeed);
}

}  // namespace Logic::Character
