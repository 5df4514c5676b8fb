/*
 * Turns a launcher's angle into a target time in the aiming clip and walks the current time
 * towards it, one step a frame. InitCharacter must have read the launcher's range before angles
 * mean anything. OnFrame asks MayFollowAim and then calls AnimatorControll, which derived classes
 * build from StepTowardsAim, ShowAim and StepOrStop.
 */
#include "game/characters/operators/angle/AngleOperator.h"

#include "game/enemies/framework/classic/EnemyBallistaBase.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

void AngleOperator::InitCharacter(Weapon::WeaponGeneric& weapon) {
  CharacterBase::InitCharacter(weapon);
  CurrentAnimationTime = 0;
  // Current time and target differ on purpose: he moves from the start of the clip to his resting
  // pose over the first frames.
  TargetAnimationTime = RestingTime();
  if (weapon.GameSide() == ::GameSide::AI) ReadLauncherRange(weapon);
}

void AngleOperator::ReadLauncherRange(Weapon::WeaponGeneric& weapon) {
  // A weapon of another kind leaves the limits as they were set.
  if (auto* ballista = dynamic_cast<Weapon::Ballista::EnemyBallistaBase*>(&weapon))
    ballista->GetLauncherRotations(minLauncherAngle, maxLauncherAngle);
}

void AngleOperator::ResetCharacter() {
  CharacterBase::ResetCharacter();
  CurrentAnimationTime = 0;
  TargetAnimationTime = RestingTime();
  if (animatorController) animatorController->Set("Escape", false);
}

void AngleOperator::SetCharacterAnimationTime(float angle) {
  // Equal limits, as by default, would divide by zero, so the old target stays.
  if (maxLauncherAngle == minLauncherAngle) return;
  // With limits of -10 and 30, an angle of 0 gives 10 / 40 = 0.25, and so a time of 0.75 in a clip
  // from 0 to 1. An angle below the minimum counts by its distance, so -20 gives 0.25 too.
  float share = std::fabs(minLauncherAngle - angle) / (maxLauncherAngle - minLauncherAngle);
  TargetAnimationTime = LerpUnclamped(maxAnimationTime, minAnimationTime, share);
}

void AngleOperator::StartCharacterEscaping() {
  // The flag goes up before the process starts, so a repeated call cannot start a second flight.
  if (isEscaping || gameSide == ::GameSide::Player1) return;
  isEscaping = true;
  EscapingProcess();
}

void AngleOperator::IncreaseAnimationSpeed() { animatorController->speed = Random::Shared().Range(0.8f, 1.2f) * 1.5f; }

void AngleOperator::OnFrame() {
  if (Time::scale != 0 && !isKilled && !isFrozen && animatorController && MayFollowAim()) AnimatorControll();
}

bool AngleOperator::MayFollowAim() const { return !isEscaping && !IsPlayingForcedAnim() && !IsCheering(); }

bool AngleOperator::StepTowardsAim(float step) {
  float way = TargetAnimationTime - CurrentAnimationTime;
  // He counts as arrived within one step, and is not snapped to the target. Otherwise he would
  // swing to and fro around it.
  if (std::fabs(way) <= step) return false;
  // The limit is tested before the step, so the time can pass it by less than one step.
  if (way < 0 ? CurrentAnimationTime > minAnimationTime : CurrentAnimationTime < maxAnimationTime)
    CurrentAnimationTime += Sign(way) * step;
  return true;
}

void AngleOperator::ShowAim(std::string_view state) { animatorController->Play(state, 0, CurrentAnimationTime); }

// Stopping the animator holds the reached pose, which a running clip would leave.
void AngleOperator::StepOrStop(float step, std::string_view state) {
  if (StepTowardsAim(step))
    ShowAim(state);
  else
    animatorController->speed = 0;
}

}  // namespace Logic::Character
