#pragma once
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/WeaponData.h"

// The enemies that a bundle brings. Its file may give their records or their names; once loaded it holds only names.
class AssetBundleEnemyData : public Asset {
 public:
  std::vector<Ref<WeaponData>> enemysWithinData;
  std::vector<std::string> enemysWithinString;
  FIELDS(AssetBundleEnemyData, Asset, enemysWithinData, enemysWithinString)

  // For authors, before they pack a bundle: its sprites then come from there alone.
  void RemoveDependencies() { Helper::RemoveBundleDependency(this); }

  void OnLoaded() override {
    for (Ref<WeaponData> enemy : std::exchange(enemysWithinData, {}))
      if (enemy) enemysWithinString.push_back(enemy->Asset::Name());
  }
};
