/*
 * Turns the length of a swipe into a time in the aiming clip, and eases towards it while the
 * weapon is active and no forced animation runs. The clip itself is held still, either by a speed
 * parameter or by the whole animator's speed, and Play moves it.
 */
#include "game/characters/operators/eased/PlayerDoubleCharacter.h"

#include "game/data/tuning/GameMath.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

void PlayerDoubleCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  Ref<Animator> animator = Get<Animator>();  // first, for the base already resets him
  isSpeedParam = animator && animator->Has("speed", AnimationController::Kind::Decimal);
  CharacterBase::InitCharacter(weapon);
  CurrentAnimationTime = 0;
  TargetAnimationTime = 0.25f;
  resetSpeedMultiplier = usualRate;
}

void PlayerDoubleCharacter::ResetCharacter() {
  CharacterBase::ResetCharacter();
  // With the parameter the animator's own speed is left as it is, so other clips can still run.
  if (isSpeedParam)
    animatorController->Set("speed", 0);
  else if (animatorController)
    animatorController->speed = 0;
}

void PlayerDoubleCharacter::SetCharacterAnimationTime(float swipeDistance) {
  resetSpeedMultiplier = usualRate;
  // By default, half of the longest swipe gives 0.2 + 0.6 * 0.5 = 0.5. A longer swipe than the
  // maximum goes beyond maxAnimationTime.
  TargetAnimationTime =
      LerpUnclamped(minAnimationTime, maxAnimationTime, swipeDistance / GameMath::maxAimingSwipeDistance);
}

void PlayerDoubleCharacter::StartCharacterEscaping() {
  // A call that comes while he is frozen is dropped, not kept for later.
  if (!isFrozen) EscapeUnlessPlayer();
}

void PlayerDoubleCharacter::OnFrame() {
  if (IsAtPost() && parentWeapon && parentWeapon->IsWeaponActive() && !IsPlayingForcedAnim()) AnimatorControll();
}

// Without isControlAnimationTime the easing is skipped as well, so the current time stands still
// too.
void PlayerDoubleCharacter::AnimatorControll() {
  if (animatorController && isControlAnimationTime && EaseTowardsAim(resetSpeedMultiplier))
    animatorController->Play("", 0, CurrentAnimationTime);
}

}  // namespace Logic::Character
