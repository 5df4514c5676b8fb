#pragma once

#include "game/shop/loaders/ShopDataLoader.h"

enum class ShopPanelDataType : int;

// What all loaders of real goods share. It keeps the item indexes that it has answered, and every position goes
// through them: a good that is left out shifts nothing.
class IndexedShopDataLoader : public ShopDataLoader {
 public:
  void GetPlayerData(const Callback& callback) override;
  ShopDataPtr DataItemChanged(int position) override;
  virtual ShopDataPtr LoadOneItem(int itemIndex) = 0;

 protected:
  struct ListTraits {
    bool upgradable = false;
    bool selectControlable = false;
    bool stackable = false;
  };

  explicit IndexedShopDataLoader(ShopPanelDataType kind) : kind(kind) {}

  virtual std::vector<int> ListItems();  // the sorter's, unless the kind has a parent

  int ParentItem(ShopPanelDataType parentKind) const;  // its item index, or -1
  int PositionOf(int itemIndex, int otherwise = NoItem) const;
  std::vector<int> PositionsOf(std::vector<int> itemIndexes) const;
  static AdditionalShopData ListData(ListTraits traits, std::vector<int> selection);

  // The level is counted from 1. What opens beyond the campaign is hidden, so call this after all else that hides.
  static void SetOpenLevel(ShopData& record, int openLevel);

  template <class Record>
  void RequireProduct(Record& record, PurchaseType product, bool isBought) const {
    record.needIap = true;
    record.skipInScroll = !bundleIsLoaded;
    record.iapBought = isBought;
    record.purchaseType = product;
  }
  template <class Record, class Inventory>
  void ReadProduct(Record& record, const Inventory& inventory, int index) const {
    if (inventory.NeedIAPBought(index))
      RequireProduct(record, inventory.GetPurchaseType(index), inventory.IsIAPBought(index));
  }

  static bool HasNextUpgrade(const ShopData& record) {
    return record.GetItemUpgrade() + 1 < record.GetItemMaximumUpgrade();
  }

  const ShopPanelDataType kind;
  std::vector<int> indexesList;  // by position
  bool bundleIsLoaded = false;
};
