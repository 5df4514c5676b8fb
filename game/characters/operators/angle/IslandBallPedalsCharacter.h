/*
 * Steps through the ballista's aiming clip by a hundredth a frame, but only while isAiming is set.
 */
#pragma once
#include "game/characters/operators/angle/AngleOperator.h"

namespace Logic::Character {

// Sits on a ballista with pedals.
class IslandBallPedalsCharacter : public AngleOperator {
 public:
  // While this is false, new angles still move the target, and he catches up later.
  bool isAiming = false;
  FIELDS(IslandBallPedalsCharacter, AngleOperator, isAiming)

 protected:
  bool MayFollowAim() const override { return isAiming && AngleOperator::MayFollowAim(); }
  void AnimatorControll() override { StepOrStop(0.01f, "stickman_ballista_1_aiming"); }
};

}  // namespace Logic::Character
