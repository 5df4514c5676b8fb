/*
 * Answers the questions of ShopData from plain fields that the loader sets directly, with no
 * inventory behind them.
 */
#pragma once

#include "game/shop/loaders/ShopDataLoader.h"

// Five made-up goods, to lay out cells with.
class DummyShopDataLoader : public ShopDataLoader {
 public:
  class DummyShopData : public ShopData {
   public:
    // By default a record is neither bought nor for sale, until DataItemChanged sets both flags.
    bool CanBuy = false, IsBought = false;
    int UpgradeLevel = 0, MaxUpgradeLevel = 0, Count = 0;

    bool CanBuyItem() const override { return CanBuy; }
    bool IsItemBought() const override { return IsBought; }
    int GetItemUpgrade() const override { return UpgradeLevel; }
    int GetItemMaximumUpgrade() const override { return MaxUpgradeLevel; }
    int GetItemCount() const override { return Count; }
  };

  void GetPlayerData(const Callback& callback) override {
    // The five places hold the same pointer, so a change made through one shows in the others.
    callback(ShopDataList(5, DataItemChanged(-1)), AdditionalDataChanged());
  }
  ShopDataPtr DataItemChanged(int position) override;
  AdditionalShopData AdditionalDataChanged() override;
};
