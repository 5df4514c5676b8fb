/*
 * Buys clothes through the shared wardrobe, and puts on, takes off or previews what the gunner
 * wears. Equip changes the region first and previews it afterwards, so the preview shows what the
 * region has come to hold.
 */
#include "game/modes/tankworld/garage/clothes/ClothesShopActions.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/modes/tankworld/garage/clothes/EquippedClothes.h"

bool ClothesShopActions::Buy(CharacterBodyRegion region, int clothesIndex) {
  using Logic::Global::ClothesManager;
  ClothesManager& wardrobe = ClothesManager::Instance();
  bool isBought = false;
  // A static flag, shared by all users of the wardrobe. The catch below lets a failed purchase
  // still reach the line that sets it back to true.
  ClothesManager::EquippingEnabled = false;
  try {
    wardrobe.BuyArmour(clothesIndex, region, false);
    isBought = wardrobe.GetClothesProgress(clothesIndex, region) == 1;
  } catch (const std::exception& failure) {
    Dev::Logger::LogException(failure);
  }
  ClothesManager::EquippingEnabled = true;
  return isBought;
}

bool ClothesShopActions::Equip(CharacterBodyRegion region, int clothesIndex) {
  int before = clothes[region].Index();
  clothes[region].SetIndex(clothesIndex);
  Preview(region);
  return clothesIndex != before;
}

void ClothesShopActions::Deequip(CharacterBodyRegion region) { Equip(region, ClothesRegion::UnsetValue); }

void ClothesShopActions::Preview(CharacterBodyRegion region) {
  // The full set is shown region by region, so a gunner in mixed clothes, whose full set is unset,
  // still shows all that he wears.
  if (region != CharacterBodyRegion::FullSet) return Preview(region, clothes[region].Index());
  for (const auto& [single, worn] : clothes.Regions())
    if (single != CharacterBodyRegion::FullSet) Preview(single, worn->Index());
}

void ClothesShopActions::Preview(CharacterBodyRegion region, int clothesIndex) {
  EventManager::TankModePreviewClothItem(region, clothesIndex);
}
