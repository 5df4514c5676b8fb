/*
 * Heals the given characters by a random share and shows the effect where each one stands.
 */
#include "game/abilities/boosters/heal/BoosterImpl_HealStickman.h"

#include "game/characters/CharacterBase.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealStickman::Activate() {
  float share = HealPercentage.Random();
  for (const auto& character : characters) {
    if (!character) continue;
    if (!UseSameScalerForAllCharacters) share = HealPercentage.Random();
    // AddPercentHeal gets a percentage: a share of 0.25 is passed as 25.
    character->AddPercentHeal(share * 100);
    ShowEffect(Effect, character->transform.Position());
  }
}

}  // namespace Logic::Boosters::Implementations::Model
