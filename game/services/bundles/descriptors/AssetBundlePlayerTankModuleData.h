/*
 * Answers whether a tank module is covered at a given upgrade, matching on its numeric uid.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssetBundles {
// ListsItem binds exactly two fields, uid then maximum; a third field would stop it from
// compiling.
struct AssetBundleTankModuleDataItem {
  int moduleUid = 0;
  int maxUpgrade = 0;
  RECORD(moduleUid, maxUpgrade)
};

// The tank modules whose art a bundle brings.
class AssetBundlePlayerTankModuleData : public Asset {
 public:
  std::vector<AssetBundleTankModuleDataItem> tanksWithinList;
  FIELDS(AssetBundlePlayerTankModuleData, Asset, tanksWithinList)

  bool IsContainsModule(int uid, int upgrade) const { return ListsItem(tanksWithinList, uid, upgrade); }
};
}  // namespace Model::AssetBundles
