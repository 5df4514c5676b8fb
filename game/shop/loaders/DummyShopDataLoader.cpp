/*
 * Fills a shop list with fixed sample records that need no player data. GetPlayerData builds one
 * record through DataItemChanged and hands it out with the selection from AdditionalDataChanged
 * before it returns. The loader keeps nothing between calls, so a later DataItemChanged builds a
 * fresh record.
 */
#include "game/shop/loaders/ShopDataLoader.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/text/Format.h"

// Five made-up goods, to lay out cells with.
class DummyShopDataLoader : public ShopDataLoader {
 public:
  class DummyShopData : public ShopData {
   public:
    bool CanBuy = false, IsBought = false;
    int UpgradeLevel = 0, MaxUpgradeLevel = 0, Count = 0;

    bool CanBuyItem() const override { return CanBuy; }
    bool IsItemBought() const override { return IsBought; }
    int GetItemUpgrade() const override { return UpgradeLevel; }
    int GetItemMaximumUpgrade() const override { return MaxUpgradeLevel; }
    int GetItemCount() const override { return Count; }
  };

  void GetPlayerData(const Callback& callback) override {
    // One record is built for position -1 and its pointer repeated five times, so the cells share
    // it: not bought, can be bought, upgrade 0 of 10.
    callback(ShopDataList(5, DataItemChanged(-1)), AdditionalDataChanged());
  }
  ShopDataPtr DataItemChanged(int position) override;
  AdditionalShopData AdditionalDataChanged() override;
};

ShopDataPtr DummyShopDataLoader::DataItemChanged(int position) {
  auto record = std::make_shared<DummyShopData>();
  // Position 0 gives the bought sample, with upgrade 10 of 10 and a count of 123. Other positions
  // give one for sale, with both at 0.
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
