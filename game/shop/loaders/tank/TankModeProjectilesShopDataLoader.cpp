/*
 * Lists the projectiles of the tank weapon chosen in the parent panel and tells which entry each
 * of its slots holds. Both methods look the weapon up again, and without one they work with an
 * empty list.
 */
#include "game/shop/loaders/tank/TankModeProjectilesShopDataLoader.h"

#include "game/data/records/ShopPanelDataType.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

std::vector<int> TankModeProjectilesShopDataLoader::ListItems() {
  auto weapon = TankModeManager::WeaponsDataContainer()[ParentItem(ShopPanelDataType::TankMode_Weapons)];
  return weapon ? IndexesOf(weapon->availableProjectilesToShoot) : std::vector<int>();
}

AdditionalShopData TankModeProjectilesShopDataLoader::AdditionalDataChanged() {
  std::vector<int> slots;
  // Entries follow the order of the weapon's slots. An empty slot gives 0, and so does a
  // projectile that is not in the list.
  if (auto weapon = TankModeManager::TankModel().Weapons()[ParentItem(ShopPanelDataType::TankMode_Weapons)])
    for (const auto& slot : weapon->EquippedProjectiles())
      slots.push_back(slot.Projectile() ? PositionOf(static_cast<int>(*slot.Projectile()), 0) : 0);
  return ListData({.selectControlable = true, .stackable = true}, slots);
}
