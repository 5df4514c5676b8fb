/*
 * Maps the pull of a catapult to a time in the aiming clip, and releases the clip at the shot.
 * WeaponLoaded opens the gate readyForShooting, AnimatorControll follows the aim only while it is
 * open, and WeaponShooted closes it again. A new target may be set at any time, but shows only
 * after loading.
 */
#include "game/characters/operators/Simple_catapult_character.h"

#include "game/data/tuning/GameMath.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

// The aiming clip up to here, and after the last fifth, is beyond what the weapon can be drawn.
constexpr float notDrawn = 0.2f, fullyDrawn = 0.8f;

void Simple_catapult_character::ResetCharacter() {
  CharacterBase::ResetCharacter();
  readyForShooting = false;
  CurrentAnimationTime = TargetAnimationTime = notDrawn;
}

void Simple_catapult_character::ResetAnimationTime() { CurrentAnimationTime = notDrawn; }

void Simple_catapult_character::SetCharacterAnimationTime(float swipeDistance) {
  // Half of the longest swipe gives 0.2 + 0.6 * 0.5 = 0.5.
  TargetAnimationTime = Lerp(notDrawn, fullyDrawn, swipeDistance / GameMath::maxAimingSwipeDistance);
}

void Simple_catapult_character::AnimatorControll() {
  if (readyForShooting) FollowAim();
}

void Simple_catapult_character::WeaponLoaded() {
  if (!IsServing()) return;
  readyForShooting = true;
  // Undoes the random speed that the last shot left behind.
  animatorController->speed = 1;
  animatorController->Set("space_pressed", false);
}

void Simple_catapult_character::WeaponShooted() {
  // A second shot without loading in between changes nothing.
  if (!IsServing() || !readyForShooting) return;
  readyForShooting = false;
  // The next draw starts from the undrawn pose, not from where this one ended.
  CurrentAnimationTime = notDrawn;
  animatorController->speed = Random::Shared().Range(1.2f, 1.8f);
  animatorController->Set("space_pressed", true);
}

}  // namespace Logic::Character
