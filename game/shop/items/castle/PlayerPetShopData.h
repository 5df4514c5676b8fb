/*
 * Combines a pet's bought flag and upgrade level with its item index.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A pet.
class PlayerPetShopData : public UpgradableShopData {
 public:
  int itemIndex = 0;

  int GetItemIndex() const override { return itemIndex; }
  void SetItemIndex(int index) { itemIndex = index; }
};
