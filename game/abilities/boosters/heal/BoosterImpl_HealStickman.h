/*
 * Declares a healer for characters handed over at construction, tuned through its public fields
 * before Activate is called.
 */
#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Boosters::Implementations::Model {

// Heals stickmen.
class BoosterImpl_HealStickman : public IBoosterImplementation {
 public:
  explicit BoosterImpl_HealStickman(std::vector<Ref<Character::CharacterBase>> characters)
      : characters(std::move(characters)) {}

  RangedFloat HealPercentage = 1;
  // True means one draw for the whole list, false a new draw for each character.
  bool UseSameScalerForAllCharacters = false;
  EffectsType Effect = EffectsType::None;

  void Activate() override;
  // Lets go of the characters, so a later Activate heals nobody.
  void Dispose() override { characters.clear(); }

 private:
  std::vector<Ref<Character::CharacterBase>> characters;
};

}  // namespace Logic::Boosters::Implementations::Model
