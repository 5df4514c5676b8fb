#pragma once

#include "game/shop/loaders/ShopDataLoader.h"

enum class ShopPanelDataType : int;

// Knows which loader lists which kind of goods.
class ShopDataLoaderFactory {
 public:
  ShopDataLoaderFactory& SetParentItemIndex(int position) {
    parentIndex = position;
    return *this;
  }
  ShopDataLoaderFactory& SetTowerSlotIndex(int slot) {
    slotIndex = slot;
    return *this;
  }
  ShopDataLoaderFactory& SetClothesRegion(CharacterBodyRegion region) {
    bodyRegion = region;
    return *this;
  }

  std::unique_ptr<ShopDataLoader> Create(ShopPanelDataType kind) const;  // none for a kind that the shop doesn't list

 private:
  int parentIndex = 0;
  int slotIndex = 0;
  CharacterBodyRegion bodyRegion = CharacterBodyRegion::Body;
};
