/*
 * Follows the ballista's angle by a hundredth of the clip a frame, then halts his animator.
 */
#pragma once
#include "game/characters/operators/angle/AngleOperator.h"

namespace Logic::Character {

// Turns an island's ballista.
class island_ball_2_Character : public AngleOperator {
  FIELDS(island_ball_2_Character, AngleOperator)

 protected:
  void AnimatorControll() override { StepOrStop(0.01f); }
};

}  // namespace Logic::Character
