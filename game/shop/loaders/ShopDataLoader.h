#pragma once
#include <functional>

#include "game/data/records/CharacterBodyRegion.h"
#include "game/shop/items/AdditionalShopData.h"
#include "game/shop/items/ShopData.h"

// Turns what the player has of one kind of goods into a list of the shop. It only reads.
// Ask for the whole list once; then for single records, and for what is equipped, as they change.
class ShopDataLoader {
 public:
  using Callback = std::function<void(const ShopDataList&, const AdditionalShopData&)>;

  CharacterBodyRegion bodyRegionToLoad = CharacterBodyRegion::Body;
  int relatedParentItem = 0;  // the position of the weapon, tower or platform in its own list
  int selecteTowerSlot = 0;

  virtual ~ShopDataLoader() = default;

  virtual void GetPlayerData(const Callback& callback) = 0;  // calls it once, before it returns
  virtual ShopDataPtr DataItemChanged(int position) = 0;     // none for a position that was not answered
  virtual AdditionalShopData AdditionalDataChanged() = 0;

  void LoadSpecificBodyRegion(CharacterBodyRegion region) { bodyRegionToLoad = region; }
  void SetParentItem(int position) { relatedParentItem = position; }
  void SetSelectedTowerSlot(int slot) { selecteTowerSlot = slot; }
};
