/*
 * Follows a barrel whose range may also be handed to him from outside, through SetAimingAngles.
 */
#pragma once
#include "game/characters/operators/IHasAimingAnimation.h"
#include "game/characters/operators/angle/AngleOperator.h"

namespace Logic::Character {

// Turns a cannon's barrel.
class Island_Cannon_Character : public AngleOperator, public IHasAimingAnimation {
 public:
  bool inverseAnimation = false;
  FIELDS(Island_Cannon_Character, AngleOperator, inverseAnimation)

  void SetAimingAngles(float min, float max) override {
    // The target keeps its value until the next angle is told.
    minLauncherAngle = min;
    maxLauncherAngle = max;
  }

 protected:
  // Looser than the base: he goes on turning during forced animations and cheering.
  bool MayFollowAim() const override { return !isEscaping; }
  void AnimatorControll() override {
    if (StepTowardsAim(animationSpeed)) ShowAim();
  }
};

}  // namespace Logic::Character
