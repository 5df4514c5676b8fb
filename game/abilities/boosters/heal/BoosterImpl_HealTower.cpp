/*
 * Clears the space at each tower, then repairs its blocks by a random share and shows an effect at
 * every block it repairs.
 */
#include "game/abilities/boosters/heal/BoosterImpl_HealTower.h"

#include "game/abilities/skills/WeaponRepairSkill.h"
#include "game/core/extensions/CameraExtensions.h"
#include "game/level/objects/ClearZone.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealTower::Activate() {
  float share = HealPercentage.Random();
  for (const auto& tower : towers) {
    if (!tower || tower->partsTower.empty()) continue;
    if (!UseSameScalerForAllCharacters) share = HealPercentage.Random();
    // Blocks must not come back inside debris or shots.
    float height = ExGetBounds(*Camera::Main()).extents.y * 2.5f;
    // With extents.y of 4, height is 10 and the point passed lies 5 above the tower's position.
    // This has to come before the repairs below.
    Skills::WeaponRepairSkill::ClearZone(Vector2(tower->transform.Position()) + Vector2(0, height / 2), {20, height},
                                         false, 0);
    for (const auto& block : tower->partsTower) {
      if (!block) continue;
      // All blocks of one tower get the same share, as the draw is made outside this loop.
      block->RepairBySkill(share * 100);
      ShowEffect(EffectForPart, block->transform.Position());
    }
  }
}

}  // namespace Logic::Boosters::Implementations::Model
