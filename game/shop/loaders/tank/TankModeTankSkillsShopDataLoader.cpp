/*
 * Builds the records of the tank's skills, including their counts, and reports what each skill
 * slot holds.
 */
#include "game/shop/loaders/tank/TankModeTankSkillsShopDataLoader.h"

#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/shop/items/tank/TankModeSkillsShopData.h"

ShopDataPtr TankModeTankSkillsShopDataLoader::LoadOneItem(int uid) {
  auto skill = Garage().Skills()[uid];
  auto record = std::make_shared<TankModeSkillsShopData>();
  record->itemOriginalIndex = uid;
  record->itemCount = skill->Count();
  Describe(*record, TankModeManager::SkillsDataContainer()[uid]->ShopData(), *skill);
  // This has to follow Describe, which sets the icon copied here.
  record->bigShopIcon = record->currentShopIcon;
  return record;
}

AdditionalShopData TankModeTankSkillsShopDataLoader::AdditionalDataChanged() {
  std::vector<int> slots;
  // Each slot adds one entry, so the place of an entry tells its slot.
  for (const auto& slot : Garage().SelectedSkills()) slots.push_back(PositionOf(slot.State()));
  return ListData({.upgradable = true, .selectControlable = true, .stackable = true}, slots);
}
