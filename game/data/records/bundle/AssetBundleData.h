#pragma once
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/level/IslandCompany.h"
#include "runtime/content/Asset.h"

// Names one content bundle: its version, where it comes from, and which level has to be won before it is loaded.
class AssetBundleData : public Asset {
 public:
  std::string bundleName;
  AssetBundleType bundleType = AssetBundleType::NONE;
  IslandCompany requiredCompany = IslandCompany::Default;
  int requiredLevel = 0;  // 0: none
  int bundleVersion = 0;
  std::string remoteSettingsName;     // the remote key of its address
  std::string remoteSettingsDefault;  // the address without that key
  FIELDS(AssetBundleData, Asset, bundleName, bundleType, requiredCompany, requiredLevel, bundleVersion,
         remoteSettingsName, remoteSettingsDefault)

  std::string BundleName() const { return bundleName + "_" + std::to_string(bundleVersion); }
  AssetBundleType BundleType() const { return bundleType; }
  int RequiredLevel() const { return requiredLevel; }
  IslandCompany RequiredCompany() const { return requiredCompany; }
};
