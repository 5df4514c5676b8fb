/*
 * Answers whether a pet at a given upgrade is covered, through a linear search in ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
// ListsItem unpacks an item into key and maximum by position, so the name must stay first.
struct AssetBundlePlayerPetDataItem {
  std::string petName;
  int maxPetUpgrade = 0;
  RECORD(petName, maxPetUpgrade)
};

// The pets whose art a bundle brings.
class AssetBundlePlayerPetData : public Asset {
 public:
  std::vector<AssetBundlePlayerPetDataItem> petsWithinList;
  FIELDS(AssetBundlePlayerPetData, Asset, petsWithinList)

  bool IsContainsPets(const std::string& name, int upgrade) const { return ListsItem(petsWithinList, name, upgrade); }
};
}  // namespace Model::AssenBundles
