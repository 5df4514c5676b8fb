#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// An operator who follows no aim and never leaves his post: his clips run by themselves.
class SteadyOperator : public CharacterBase {
  FIELDS(SteadyOperator, CharacterBase)

 public:
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override {}

 protected:
  void AnimatorControll() override {}
};

}  // namespace Logic::Character
