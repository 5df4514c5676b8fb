/*
 * Answers whether a tower at a given upgrade is covered, using the search shared through
 * ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
struct AssetBundleTowerDataItem {
  std::string towerName;
  int maxTowerUpgrade = 0;
  RECORD(towerName, maxTowerUpgrade)
};

// The towers whose art a bundle brings.
class AssetBundlePlayerTowerData : public Asset {
 public:
  // The order of items does not matter, and an empty list covers no tower at any upgrade.
  std::vector<AssetBundleTowerDataItem> towersWithinList;
  FIELDS(AssetBundlePlayerTowerData, Asset, towersWithinList)

  bool IsContainsTower(const std::string& name, int upgrade) const {
    return ListsItem(towersWithinList, name, upgrade);
  }
};
}  // namespace Model::AssenBundles
