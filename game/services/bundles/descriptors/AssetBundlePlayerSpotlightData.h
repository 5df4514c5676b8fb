/*
 * Answers whether a spotlight at a given upgrade is covered, by passing name and upgrade to
 * ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
struct AssetBundlePlayerSpotlightDataItem {
  std::string spotlightName;
  // The upgrade asked for must be below this, so with a maximum of 1 just the base upgrade 0
  // passes.
  int maxSpotlightUpgrade = 0;
  RECORD(spotlightName, maxSpotlightUpgrade)
};

// The spotlights whose art a bundle brings.
class AssetBundlePlayerSpotlightData : public Asset {
 public:
  std::vector<AssetBundlePlayerSpotlightDataItem> spotlightsWithinList;
  FIELDS(AssetBundlePlayerSpotlightData, Asset, spotlightsWithinList)

  bool IsContainsSpotlights(const std::string& name, int upgrade) const {
    return ListsItem(spotlightsWithinList, name, upgrade);
  }
};
}  // namespace Model::AssenBundles
