/*
 * Answers whether a tank platform is covered at a given upgrade, keyed by number instead of name.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssetBundles {
struct AssetBundleTankDataItem {
  int moduleUid = 0;
  // Exclusive, so an item left at its defaults does not cover uid 0 at upgrade 0.
  int maxUpgrade = 0;
  RECORD(moduleUid, maxUpgrade)
};

// The tank platforms whose art a bundle brings.
class AssetBundlePlayerTankData : public Asset {
 public:
  std::vector<AssetBundleTankDataItem> tanksWithinList;
  FIELDS(AssetBundlePlayerTankData, Asset, tanksWithinList)

  bool IsContainsTank(int uid, int upgrade) const { return ListsItem(tanksWithinList, uid, upgrade); }
};
}  // namespace Model::AssetBundles
