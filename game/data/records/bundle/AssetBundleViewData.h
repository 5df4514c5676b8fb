#pragma once
#include "runtime/content/Asset.h"

// What a bundle calls the scenery of its levels.
class AssetBundleViewData : public Asset {
 public:
  std::string backgroundName, cloudName, grass1Name, grass2Name;
  std::vector<std::string> islandsNames;
  FIELDS(AssetBundleViewData, Asset, backgroundName, cloudName, grass1Name, grass2Name, islandsNames)
};
