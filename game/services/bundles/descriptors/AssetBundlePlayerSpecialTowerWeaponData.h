/*
 * Answers whether a special weapon at a given upgrade is covered, with the search left to
 * ListsItem.
 */
#pragma once
#include "game/services/bundles/descriptors/BundleItems.h"

namespace Model::AssenBundles {
struct AssetBundleTowerSpecialWeaponDataItem {
  std::string weaponName;
  int maxWeaponUpgrade = 0;
  RECORD(weaponName, maxWeaponUpgrade)
};

// The special tower weapons whose art a bundle brings.
class AssetBundlePlayerSpecialTowerWeaponData : public Asset {
 public:
  // A name may occur twice: with maxima 2 and 5, upgrade 4 fails the first item but passes the
  // second.
  std::vector<AssetBundleTowerSpecialWeaponDataItem> weaponsWithinList;
  FIELDS(AssetBundlePlayerSpecialTowerWeaponData, Asset, weaponsWithinList)

  bool IsContainsWeapon(const std::string& name, int upgrade) const {
    return ListsItem(weaponsWithinList, name, upgrade);
  }
};
}  // namespace Model::AssenBundles
