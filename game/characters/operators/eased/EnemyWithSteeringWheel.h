/*
 * Takes the aim as a share instead of a swipe distance, and eases towards it at a rate of his own.
 */
#pragma once
#include "game/characters/operators/eased/PlayerDoubleCharacter.h"

namespace Logic::Character {

// Turns a launcher by a wheel.
class EnemyWithSteeringWheel : public PlayerDoubleCharacter {
 public:
  bool isInvertAnimation = false;
  float animationMultiplier = usualRate;
  FIELDS(EnemyWithSteeringWheel, PlayerDoubleCharacter, isInvertAnimation, animationMultiplier)

  bool isIgnoreAttackRotating = false;  // his weapon has other work for him

  void SetCharacterAnimationTime(float share) override {
    // A refused aim is dropped, not stored: the former target stays until the next call.
    if (IsPlayingForcedAnim() || isIgnoreAttackRotating) return;
    // Set with each aim, because the base puts the usual rate back at the start.
    resetSpeedMultiplier = animationMultiplier;
    // Without inversion, limits of 0.2 and 0.8 turn a share of 0.25 into 0.35. Shares beyond 0 to
    // 1 go past the limits.
    float time = LerpUnclamped(minAnimationTime, maxAnimationTime, share);
    TargetAnimationTime = isInvertAnimation ? maxAnimationTime - time : time;
  }
  void ResetCharacter() override {
    PlayerDoubleCharacter::ResetCharacter();
    isIgnoreAttackRotating = false;
  }
};

}  // namespace Logic::Character
