#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// A stickman who follows no aim: his unit plays his clips.
class SteerCharacter : public CharacterBase {
  FIELDS(SteerCharacter, CharacterBase)

 public:
  void SetCharacterAnimationTime(float) override {}
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

 protected:
  void AnimatorControll() override {}
};

}  // namespace Logic::Character
