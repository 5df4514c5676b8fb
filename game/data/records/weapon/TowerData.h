#pragma once
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/weapon/TowerWeaponData.h"

// A place for a weapon on a tower. What stands there is the player's choice, written in by the tower inventory.
struct TowerSlotData {
  static constexpr int Empty = 999;

  std::string name;
  std::vector<TowerWeaponType> availableWeapons;
  int equipedWeapon = Empty;
  RECORD(name, availableWeapons, equipedWeapon)
};

struct TowerSpecialSlotData {
  std::string name;
  int equipedWeapon = TowerSlotData::Empty;
  RECORD(name, equipedWeapon)
};

// One of the player's towers. Tables have an entry for each upgrade, counted from 0.
class TowerData : public Asset {
 public:
  bool isLoadedInBundle = false;
  AssetBundleType BundleType = AssetBundleType::NONE;
  std::string prefabName;                   // below Prefabs/Castles/
  std::vector<std::string> spritePerLevel;  // as many as there are upgrades
  std::vector<float> hpMultiplierPerLevel;
  float baseTowerHpMultiplier = 1;
  bool useOnlyLevelUnlock = false;
  std::vector<std::string> itemNameKey;
  int itemOpenLevel = 0;
  int towerCost = 0;
  std::vector<int> towerUpgradeCost;
  std::vector<int> percentForBar;
  std::vector<std::string> towersSprites;
  std::vector<std::string> shopDescriptionKeys;
  std::vector<TowerSlotData> towerSlots;
  std::vector<TowerSpecialSlotData> towerSpecialSlots;
  FIELDS(TowerData, Asset, isLoadedInBundle, BundleType, prefabName, spritePerLevel, hpMultiplierPerLevel,
         baseTowerHpMultiplier, useOnlyLevelUnlock, itemNameKey, itemOpenLevel, towerCost, towerUpgradeCost,
         percentForBar, towersSprites, shopDescriptionKeys, towerSlots, towerSpecialSlots)

  std::string GetFullPrefabPath() const { return "Prefabs/Castles/" + prefabName; }
  int GetTowerMaxUpgradeLevel() const { return static_cast<int>(spritePerLevel.size()); }
  // -1 and a report for a wrong upgrade.
  float GetHpMultiplier(int upgrade) const;
};
