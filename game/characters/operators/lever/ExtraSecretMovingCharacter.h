#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"

namespace Logic::Character {

// A runner, who dances where he has got to.
class ExtraSecretMovingCharacter : public Simple_catapult_character {
  FIELDS(ExtraSecretMovingCharacter, Simple_catapult_character)

 public:
  void BeginCharacterForcedAnim(CharacterAnimType type, const std::string& danceName) override {
    Simple_catapult_character::BeginCharacterForcedAnim(type, danceName);
    if (IsPlayingForcedAnim()) FetchUnit(0, 0);
  }
};

}  // namespace Logic::Character
