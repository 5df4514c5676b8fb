#pragma once
#include "runtime/content/Asset.h"

namespace Model::AssenBundles {
// The bonus levels that a bundle brings, both ends included.
class AssetBundlesBonusData : public Asset {
 public:
  int minIncludedLevel = 0, maxIncludedLevel = 0;
  FIELDS(AssetBundlesBonusData, Asset, minIncludedLevel, maxIncludedLevel)

  bool CheckLevel(int level) const { return minIncludedLevel <= level && level <= maxIncludedLevel; }
  void GetMinMaxLevels(int& min, int& max) const {
    min = minIncludedLevel;
    max = maxIncludedLevel;
  }
};
}  // namespace Model::AssenBundles
