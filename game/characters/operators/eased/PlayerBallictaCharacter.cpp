/*
 * Eases a clip time towards the ballista's aim and shows it with the animator at rest. OnFrame
 * lets this run while the weapon is ready, or from InitCharacter until the first aim.
 */
#include "game/characters/operators/eased/PlayerBallictaCharacter.h"

#include "runtime/animation/Animator.h"

namespace Logic::Character {

void PlayerBallictaCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  CharacterBase::InitCharacter(weapon);
  TargetAnimationTime = defaultAnimationTime;
  if (animatorController) Show(defaultAnimationTime);
  CurrentAnimationTime = 0;
  initialPreparing = true;
}

void PlayerBallictaCharacter::ResetCharacter() {
  CharacterBase::ResetCharacter();
  // The clip must not run by itself, since Show places it.
  if (animatorController) animatorController->speed = 0;
}

void PlayerBallictaCharacter::SetCharacterAnimationTime(float share) {
  initialPreparing = false;
  TargetAnimationTime = share;
}

void PlayerBallictaCharacter::OnFrame() {
  if (IsAtPost() && (readyForShooting || initialPreparing)) AnimatorControll();
}

// At a time scale of 0.5 the rate becomes 24 / 0.5 = 48, and above 1 it stays 24.
void PlayerBallictaCharacter::AnimatorControll() {
  if (!animatorController || IsCheering()) return;
  // Game time that is slowed down is made up for.
  if (EaseTowardsAim(resetSpeedMultiplier / std::min(Time::scale, 1.0f))) Show(CurrentAnimationTime);
}

void PlayerBallictaCharacter::Show(float time) {
  // Only the shown time is limited: by default a share of 1 shows 0.9, while the eased time goes
  // on to 1.
  animatorController->Play("", 0, std::clamp(time, minAnimationTime, maxAnimationTime));
}

}  // namespace Logic::Character
