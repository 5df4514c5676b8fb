/*
 * Builds records of skills that are both counted and upgraded, and reports the skill slots as
 * positions in the list.
 */
#include "game/shop/loaders/castle/SkillsShopDataLoader.h"

#include "game/data/inventory/SkillsManager.h"
#include "game/shop/items/castle/SkillsShopData.h"

using Logic::Global::SkillsManager;

ShopDataPtr SkillsShopDataLoader::LoadOneItem(int index) {
  const SkillsManager& skills = *SkillsManager::instance;
  auto record = std::make_shared<SkillsShopData>();
  record->itemOriginalIndex = index;
  record->itemNameKey = skills.GetItemNameKey(index);
  // The next upgrade shows the same icon and text as the current one, whatever the level.
  record->currentShopIcon = record->nextUpgradeShopIcon = skills.GetSpriteByIndex(index);
  record->currentDescription = record->nextUpgradeDescription = skills.GetDescriptionByIndex(index);
  record->itemCount = skills.GetSkillProgress(index);
  record->upgrade = skills.GetSkillUpgrade(index);
  record->maxUpgrade = skills.GetSkillMaxUpgrade(index);
  record->itemCost = skills.GetCostByIndex(index);
  record->upgradeCost = skills.GetUpgradeCostByIndex(index);
  ReadProduct(*record, skills, index);
  // Stays last, so that the product's check can't undo its hiding.
  SetOpenLevel(*record, skills.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData SkillsShopDataLoader::AdditionalDataChanged() {
  // An entry without a listed skill becomes NoItem, so the slots after it don't move.
  return ListData({.upgradable = true, .selectControlable = true, .stackable = true},
                  PositionsOf(SkillsManager::instance->GetAllSkillSlot()));
}
