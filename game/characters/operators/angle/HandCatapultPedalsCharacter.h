#pragma once
#include "game/characters/operators/angle/HandCatapultCharacter.h"

namespace Logic::Character {

// Pedals a catapult. His clip runs by itself, so he only keeps count of the aim.
class HandCatapultPedalsCharacter : public HandCatapultCharacter {
  FIELDS(HandCatapultPedalsCharacter, HandCatapultCharacter)

 protected:
  bool MayFollowAim() const override { return !IsCheering(); }
  void AnimatorControll() override { StepTowardsAim(animationSpeed); }
};

}  // namespace Logic::Character
