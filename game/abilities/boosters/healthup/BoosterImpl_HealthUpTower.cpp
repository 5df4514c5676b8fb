/*
 * Multiplies the maximum health of tower blocks and sets their health anew, with an effect on each
 * block and one more for the tower. Towers that are gone or have no blocks are passed over.
 */
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpTower.h"

#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealthUpTower::Activate() {
  float scaler = HealthScaler.Random(), share = HealPercentage.Random();
  for (const auto& tower : towers) {
    if (!tower || tower->partsTower.empty()) continue;
    if (!UseSameScalerForAllCharacters) {
      scaler = HealthScaler.Random();
      share = HealPercentage.Random();
    }
    for (const auto& block : tower->partsTower) {
      if (!block) continue;
      // Taken before maxHealth grows, so the share is of the old maximum: 50 of 100 with share 1
      // gives 150.
      float health = block->CurrentHealth() + share * block->GetMaxHealthWithMultiplier();
      block->maxHealth *= scaler;
      block->SetHealth(health);
      ShowEffect(EffectForPart, block->transform.Position());
    }
    ShowEffect(EffectForTower, tower->shieldPosition->Position());
  }
}

}  // namespace Logic::Boosters::Implementations::Model
