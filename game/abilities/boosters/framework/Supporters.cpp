/*
 * Asks the inventory managers, not the objects of a level, what the player has equipped, with
 * NoItem for an empty place.
 */
#include "game/abilities/boosters/framework/Supporters.h"

#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"

namespace Logic::Boosters::Implementations {

bool HasMountedWeapon() {
  const auto& towers = Global::PlayerTowerManager::Instance();
  // Slot data alone is not enough: a tower without slots has no mounted weapon, whatever the data
  // holds.
  return towers.GetCurrentTowerSlotCount() > 0 &&
         std::ranges::any_of(towers.GetAllSlotData(), [](int weapon) { return weapon != NoItem; });
}

bool HasSpecialWeapon() {
  // Only the selected tower counts.
  const auto& towers = Global::PlayerTowerManager::Instance();
  return towers.GetAnySpecialEquipedWeapon(towers.GetSelectedTower()) != NoItem;
}

bool HasPet() { return Global::PlayerPetsManager::Instance().selectedPet != NoItem; }

}  // namespace Logic::Boosters::Implementations
