/*
 * Multiplies the maximum health of characters and heals them, with one pair of random figures for
 * all or a new pair for each.
 */
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpStickman.h"

#include "game/characters/CharacterBase.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealthUpStickman::Activate() {
  float scaler = HealthScaler.Random(), share = HealPercentage.Random();
  for (const auto& character : characters) {
    if (!character) continue;
    if (!UseSameScalerForAllCharacters) {
      scaler = HealthScaler.Random();
      share = HealPercentage.Random();
    }
    // Uses the old maximum, so it must precede the scaling: 30 of 100 with share 0.5 gives 80.
    float health = character->StickmanHP() + share * character->stickmanMaxHP;
    character->stickmanMaxHP *= scaler;
    character->SetHealth(health);
    ShowEffect(Effect, character->transform.Position());
  }
}

}  // namespace Logic::Boosters::Implementations::Model
