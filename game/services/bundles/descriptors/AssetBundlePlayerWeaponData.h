/*
 * Answers whether a weapon at a given upgrade is covered, by name and through ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
struct AssetBundleWeaponDataItem {
  std::string weaponName;
  // One past the highest upgrade covered: with 4, upgrade 3 passes and upgrade 4 does not.
  int maxWeaponUpgrade = 0;
  RECORD(weaponName, maxWeaponUpgrade)
};

// The weapons whose art a bundle brings.
class AssetBundlePlayerWeaponData : public Asset {
 public:
  std::vector<AssetBundleWeaponDataItem> weaponsWithinList;
  FIELDS(AssetBundlePlayerWeaponData, Asset, weaponsWithinList)

  bool IsContainsWeapon(const std::string& name, int upgrade) const {
    return ListsItem(weaponsWithinList, name, upgrade);
  }
};
}  // namespace Model::AssenBundles
