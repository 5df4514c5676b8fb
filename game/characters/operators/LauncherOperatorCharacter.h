#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Serves a cannon: he turns with its barrel.
class LauncherOperatorCharacter : public CharacterBase {
  FIELDS(LauncherOperatorCharacter, CharacterBase)

 public:
  // 0 to 1: the barrel at its lower or its upper bound.
  void SetCharacterAnimationTime(float value) override { TargetAnimationTime = value; }

 protected:
  void AnimatorControll() override { FollowAim(); }
};

}  // namespace Logic::Character
