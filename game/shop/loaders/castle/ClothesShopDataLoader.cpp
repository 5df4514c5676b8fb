/*
 * Builds the records of clothes for the region in bodyRegionToLoad, which has to be set before the
 * list is loaded. Create and ValidateClothesSet are virtual, so a derived loader can supply its
 * own record type and its own test of which sets fit, and still use the rest of LoadOneItem.
 */
#include "game/shop/loaders/castle/ClothesShopDataLoader.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/shop/items/castle/ClothesShopData.h"

using Logic::Global::ClothesManager;

ShopDataPtr ClothesShopDataLoader::LoadOneItem(int index) {
  const ClothesManager& clothes = *ClothesManager::instance;
  std::shared_ptr<ClothesShopData> record = Create();
  record->itemOriginalIndex = index;
  record->itemNameKey = clothes.GetClothItemKey(bodyRegionToLoad, index);
  record->currentShopIcon = clothes.GetClothSet(bodyRegionToLoad, index);
  record->currentDescription = clothes.GetClothDescription(bodyRegionToLoad, index);
  record->isBought = clothes.GetClothesProgress(index, bodyRegionToLoad);
  record->itemCost = clothes.GetCostCloth(bodyRegionToLoad, index);
  ReadProduct(*record, clothes, index);

  Ref<ClothesSetData> set = clothes.IndexToData(index);
  record->isSpecialItem = clothes.IsSpecialItem(index);
  // This comes after ReadProduct, which assigns skipInScroll and could make a special or unfit set
  // visible again. It only ever hides, so a good that waits for the bundle stays hidden.
  if (record->isSpecialItem || !ValidateClothesSet(*set)) record->skipInScroll = true;
  record->RedirectionItem = set;
  record->IsSubscritpionReward = set->isSubscritpionReward;
  if (bodyRegionToLoad == CharacterBodyRegion::FullSet) {
    record->SetUseTemplatePreview();
    record->templatePreview = clothes.GetClothPreview(bodyRegionToLoad, index);
  }
  SetOpenLevel(*record, clothes.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData ClothesShopDataLoader::AdditionalDataChanged() {
  // No traits are set, and the one selected entry is NoItem when the worn set isn't in the list.
  return ListData({}, {PositionOf(ClothesManager::instance->GetEquipedClotheSetIndex(bodyRegionToLoad))});
}
