/*
 * Answers whether a named lamp at a given upgrade is covered, by handing its list to ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
struct AssetBundlePlayerPassiveLightDataItem {
  std::string passiveLightName;
  // An exclusive bound: 3 covers upgrades 0, 1 and 2. The default of 0 covers no upgrade from 0
  // up.
  int maxPassiveLightUpgrade = 0;
  RECORD(passiveLightName, maxPassiveLightUpgrade)
};

// The lamps whose art a bundle brings.
class AssetBundlePlayerPassiveLightData : public Asset {
 public:
  std::vector<AssetBundlePlayerPassiveLightDataItem> passiveLightsWithinList;
  FIELDS(AssetBundlePlayerPassiveLightData, Asset, passiveLightsWithinList)

  bool IsContainsPassiveLight(const std::string& name, int upgrade) const {
    return ListsItem(passiveLightsWithinList, name, upgrade);
  }
};
}  // namespace Model::AssenBundles
