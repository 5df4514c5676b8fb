/*
 * Moves the operator's aiming pose towards the pull of the weapon. SetCharacterAnimationTime only
 * sets a target, and OnFrame walks the shown time towards it while he is at his post and ready.
 * WeaponShooted hands the animator over to the throwing animation, and WeaponLoaded stops it again
 * so that aiming can set the pose by hand.
 */
#include "game/characters/operators/lever/Simple_catapult_character.h"

#include "game/combat/controller/WeaponController.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

// The aiming clip up to here, and after the last fifth, is beyond what the weapon can be drawn.
constexpr float notDrawn = 0.2f, fullyDrawn = 0.8f;
constexpr const char* aimingState = "Stickman_aiming";

void Simple_catapult_character::InitCharacter(Weapon::WeaponGeneric& weapon) {
  CharacterBase::InitCharacter(weapon);
  CurrentAnimationTime = TargetAnimationTime = 0;
}

void Simple_catapult_character::ResetCharacter() {
  SetAnimatorBoolParam("Escape", false);
  SetAnimatorBoolParam("space_pressed", false);
  CharacterBase::ResetCharacter();
}

void Simple_catapult_character::ResetAnimationTime() {
  CurrentAnimationTime = notDrawn;
  TargetAnimationTime = 0;
}

void Simple_catapult_character::SetCharacterAnimationTime(float swipeDistance) {
  // Half of the longest swipe gives 0.2 + 0.6 * 0.5 = 0.5. Longer swipes give a target above 0.8,
  // and AnimatorControll is what holds the pose back there.
  TargetAnimationTime = LerpUnclamped(notDrawn, fullyDrawn, swipeDistance / GameMath::maxAimingSwipeDistance);
  // Only a step takes him out of the pose of his last throw. Once he aims, each further one would make him shiver.
  if (resetCurrentAnimationTimeOnShot && !ShowsAim() &&
      std::fabs(CurrentAnimationTime - TargetAnimationTime) < animationSpeed)
    CurrentAnimationTime = TargetAnimationTime + 2 * animationSpeed;
}

bool Simple_catapult_character::ShowsAim() const {
  // An exact comparison of floats works here, because AnimatorControll stores this very value in
  // "time".
  return animatorController && animatorController->State() == aimingState && animatorController->NextState().empty() &&
         animatorController->Value("time") == CurrentAnimationTime;
}

void Simple_catapult_character::OnFrame() {
  if (IsAtPost() && readyForShooting) AnimatorControll();
}

void Simple_catapult_character::AnimatorControll() {
  float way = TargetAnimationTime - CurrentAnimationTime;
  // He stops within one step of the target rather than on it, which keeps him from swinging around
  // it. With a step of 0.02, the way from 0.3 to 0.5 ends near 0.48.
  if (!animatorController || std::fabs(way) <= animationSpeed) return;
  SetAnimatorBoolParam("space_pressed", false);
  // The limits stop the step but not the drawing: after ResetAnimationTime the target is 0, yet
  // the time stays at 0.2 and that pose is still played.
  if (way < 0 ? CurrentAnimationTime > notDrawn : CurrentAnimationTime < fullyDrawn)
    CurrentAnimationTime += Sign(way) * animationSpeed;
  if (!animatorController->Has("time", AnimationController::Kind::Decimal)) return;
  animatorController->Set("time", CurrentAnimationTime);
  animatorController->Play(aimingState, 0, CurrentAnimationTime);
}

void Simple_catapult_character::WeaponShooted() {
  // During a forced animation BecomeReady is not even called, as the first test already returns.
  if (IsPlayingForcedAnim() || !BecomeReady(false)) return;
  SetAnimatorBoolParam("space_pressed", true);
  // Gives a speed between 1.2 and 1.8, so that operators side by side do not throw in step.
  if (animatorController) animatorController->speed = Random::Shared().Range(0.8f, 1.2f) * 1.5f;
  if (resetCurrentAnimationTimeOnShot) CurrentAnimationTime = resetCurrentAnimationTime;
}

void Simple_catapult_character::WeaponLoaded() {
  if (IsPlayingForcedAnim() || !BecomeReady(true)) return;
  if (!animatorController || !animatorController->Has("space_pressed", AnimationController::Kind::Truth)) return;
  SetAnimatorBoolParam("space_pressed", false);
  // Stands still from here on; the pose now changes through Play with an explicit time.
  animatorController->speed = 0;
}

void Simple_catapult_character::FetchUnit(float lift, float localDrop) {
  // The unit has to move first, while his world position is still the old one. For a man at y = 3,
  // FetchUnit(1, 1) puts the unit at y = 4 and him at local y = -1.
  parentWeapon->WeaponController()->transform.SetPosition(transform.Position() + Vector3(0, lift));
  transform.SetLocalPosition({0, -localDrop, 0});
}

}  // namespace Logic::Character
