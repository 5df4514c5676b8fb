#include "game/shop/loaders/DummyShopDataLoader.h"

#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/text/Format.h"

ShopDataPtr DummyShopDataLoader::DataItemChanged(int position) {
  auto record = std::make_shared<DummyShopData>();
  record->IsBought = position == 0;
  record->CanBuy = !record->IsBought;
  record->MaxUpgradeLevel = 10;
  record->UpgradeLevel = record->IsBought ? 10 : 0;
  record->Count = record->IsBought ? 123 : 0;
  record->itemNameKey = FormatFixed("dummy name {0}", position);
  record->currentDescription = FormatFixed("dummy desc {0}", position);
  record->itemCost = record->upgradeCost = 100;
  record->opensAtLevel = 1;
  record->currentShopIcon = record->nextUpgradeShopIcon = Content::Load<Sprite>("Sprites/Square");
  return record;
}

AdditionalShopData DummyShopDataLoader::AdditionalDataChanged() {
  AdditionalShopData list;
  list.SetSelected(0);
  return list;
}
