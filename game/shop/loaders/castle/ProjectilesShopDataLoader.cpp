/*
 * Lists the projectiles of one weapon, found through the parent position, and counts them for the
 * player. ListItems turns the weapon's projectile types into item indexes, and the other methods
 * work on that stored list.
 */
#include "game/shop/loaders/castle/ProjectilesShopDataLoader.h"

#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/items/castle/ProjectileShopData.h"
#include "runtime/Log.h"

using Logic::Global::ProjectileController;

std::vector<int> ProjectilesShopDataLoader::ListItems() {
  return IndexesOf(WeaponDataLoader::instance->GetProjectilesForWeapon(ParentItem(ShopPanelDataType::Weapons)));
}

ShopDataPtr ProjectilesShopDataLoader::LoadOneItem(int index) {
  const ProjectileController& projectiles = *ProjectileController::instance;
  auto record = std::make_shared<ProjectileShopData>();
  record->projectileIndex = index;
  // This is the weapon's position in its own list, not its item index.
  record->weaponIndex = relatedParentItem;
  record->itemNameKey = projectiles.GetItemNameByIndex(index);
  record->currentShopIcon = projectiles.GetSpriteByIndex(index);
  record->currentDescription = projectiles.GetDescriptionByIndex(index);
  record->itemCount = projectiles.GetCountByIndex(index);
  // PositionOf reads indexesList, so the list must be filled before a record is loaded.
  if (PositionOf(index) != 0) record->itemCost = projectiles.GetCostByIndex(index);  // the endless one has no price
  // Level 5 becomes 4. SetOpenLevel isn't used, so a level beyond the campaign doesn't hide the
  // projectile.
  record->opensAtLevel = projectiles.GetItemOpenLevel(index) - 1;
  return record;
}

AdditionalShopData ProjectilesShopDataLoader::AdditionalDataChanged() {
  int weapon = ParentItem(ShopPanelDataType::Weapons);
  std::vector<int> slots =
      weapon < 0 ? std::vector{0, 0} : ProjectileController::instance->GetAllSlotsForWeapon(weapon);
  // A slot entry that isn't listed is passed on unchanged, where PositionsOf would make it NoItem.
  for (int& entry : slots) entry = PositionOf(entry, entry);
  return ListData({.selectControlable = true, .stackable = true}, slots);
}

int ProjectilesShopDataLoader::NewProjectileCount(int position) const {
  // The -1 means that there is no such position, while 0 is a real count of none.
  return IsIndexOf(indexesList, position) ? ProjectileController::instance->GetCountByIndex(indexesList[position]) : -1;
}

std::vector<int> ProjectilesShopDataLoader::IndexesOf(const std::vector<ProjectileType>& types) {
  std::vector<int> indexes;
  for (ProjectileType type : types) {
    int index = ProjectileController::instance->GetTypeIndex(type);
    // A type without a record is left out, so later ones move up: if the second of three is
    // missing, the third gets position 1.
    if (index < 0)
      Log::Error("A weapon lists a projectile that has no record: " + std::string(ToText(type)));
    else
      indexes.push_back(index);
  }
  return indexes;
}
