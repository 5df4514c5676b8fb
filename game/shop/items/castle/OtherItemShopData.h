#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A good of the seasonal event.
class OtherItemShopData : public WithProduct<WithStock<UpgradableShopData>> {
 public:
  int itemIndex = 0;
  bool canBoughtItem = false;

  int GetItemIndex() const override { return itemIndex; }
  void SetItemIndex(int index) { itemIndex = index; }
  bool CanBuyItem() const override { return canBoughtItem; }
  // It is sold in the event's own window, so no purchase in the store is to be taken for it.
  PurchaseType GetIAPPurchaseType() const override { return ShopData::GetIAPPurchaseType(); }
};
