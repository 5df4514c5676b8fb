/*
 * Steps through one named aiming clip, with a range read from a catapult, and goes back to the
 * resting pose when the weapon shoots.
 */
#pragma once
#include "game/characters/operators/angle/AngleOperator.h"
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

namespace Logic::Character {

// Hauls a spoon back by hand, and follows it forward at the throw.
class HandCatapultCharacter : public AngleOperator {
  FIELDS(HandCatapultCharacter, AngleOperator)

 public:
  // Sets only the target: the following frames carry him there by animationSpeed each.
  void WeaponShooted() override { TargetAnimationTime = RestingTime(); }

 protected:
  // Near the end of the clip, which stands for the smallest angles. The base also uses it at the
  // start and on reset.
  float RestingTime() const override { return 0.95f; }
  void ReadLauncherRange(Weapon::WeaponGeneric& weapon) override {
    if (auto* catapult = dynamic_cast<Weapon::Catapult::EnemyCatapultBase*>(&weapon))
      catapult->GetLauncheRotations(0, minLauncherAngle, maxLauncherAngle);
  }
  void AnimatorControll() override {
    // Once he is there nothing is played, and the animator keeps its speed.
    if (StepTowardsAim(animationSpeed)) ShowAim("stickman_catapult_2_aiming");
  }
};

}  // namespace Logic::Character
