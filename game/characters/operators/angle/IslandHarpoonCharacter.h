/*
 * Follows the launcher's angle by a settable step and stops his animator on arrival.
 */
#pragma once
#include "game/characters/operators/angle/AngleOperator.h"

namespace Logic::Character {

// Turns a harpoon gun.
class IslandHarpoonCharacter : public AngleOperator {
 public:
  // A share of the clip per frame: 0.01 crosses half of it in about 50 frames.
  float stepAimingAnim = 0.01f;
  FIELDS(IslandHarpoonCharacter, AngleOperator, stepAimingAnim)

 protected:
  void AnimatorControll() override { StepOrStop(stepAimingAnim); }
};

}  // namespace Logic::Character
