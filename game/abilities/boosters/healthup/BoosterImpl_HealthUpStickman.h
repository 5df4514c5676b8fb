#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Boosters::Implementations::Model {

// Scales the most health that stickmen can have, and heals them.
class BoosterImpl_HealthUpStickman : public IBoosterImplementation {
 public:
  explicit BoosterImpl_HealthUpStickman(std::vector<Ref<Character::CharacterBase>> characters)
      : characters(std::move(characters)) {}

  RangedFloat HealthScaler = 2;
  RangedFloat HealPercentage = 1;  // of the old maximum
  bool UseSameScalerForAllCharacters = false;
  EffectsType Effect = EffectsType::None;

  void Activate() override;
  void Dispose() override { characters.clear(); }

 private:
  std::vector<Ref<Character::CharacterBase>> characters;
};

}  // namespace Logic::Boosters::Implementations::Model
