#pragma once
#include "game/data/records/bundle/AssetBundleData.h"
#include "runtime/bundles/Digest.h"

namespace Model::AssetBundles::Data {
// One version of a bundle that is to be loaded.
struct BundleData {
  int itemIndex = 0;  // in the list of its kind
  std::string url;
  Digest hash;
  bool updatingOld = false;  // an earlier version is loaded first
  bool isOldBundle = false;  // it is that earlier version, and the cache holds it
  AssetBundleType type = AssetBundleType::NONE;
  Ref<AssetBundleData> data;

  std::string ToString() const { return ToText(type); }
};

// One that is held back until a level is won.
struct WaitBundleData {
  BundleData bundleData;
  IslandCompany targetCompany;
  int targetLevel;
};
}  // namespace Model::AssetBundles::Data
