#pragma once
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/PurchaseType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/content/Asset.h"

ENUM(TowerSpecialWeaponType, None = 0, Ballista_1 = 1, Fan = 2, IceCannon = 3, EnergeticBarrier = 4, DanceCannon = 5,
     LaserBombCannon = 6)

// A big weapon for a special slot of the tower, set off by the player. Tables have an entry for each upgrade, counted
// from 0.
class TowerSpecialWeaponData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = PurchaseType::NONE;
  bool isLoadedInBundle = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  TowerSpecialWeaponType type = TowerSpecialWeaponType::None;
  std::string prefabName;
  std::string prefabNameShop;
  std::string itemNameKey;
  int buyCost = 0;
  std::vector<int> upgradeCosts;  // as many as there are upgrades
  std::vector<std::string> iconPath;
  std::vector<int> weaponDefenceValue;
  std::vector<int> weaponDamageValue;
  std::vector<std::string> weaponDescriptionKey;
  int itemOpenLevel = 0;
  std::string slotSprite;
  float activeTime = 0;
  float rechargeTime = 0;
  std::vector<std::string> spritesPerUpgrade;
  std::vector<std::string> destroyedSpritesPerUpgrade;
  std::vector<float> hpMultipliersPerUpgrade;
  std::vector<float> accuracyValuePerLevel;
  std::vector<float> speedMultiplierPerLevel;
  ProjectileType usedProjectiles = ProjectileType::Stone;
  std::string spriteReplacer;
  FIELDS(TowerSpecialWeaponData, Asset, isIAPPurchase, purchaseType, isLoadedInBundle, bundleType, type, prefabName,
         prefabNameShop, itemNameKey, buyCost, upgradeCosts, iconPath, weaponDefenceValue, weaponDamageValue,
         weaponDescriptionKey, itemOpenLevel, slotSprite, activeTime, rechargeTime, spritesPerUpgrade,
         destroyedSpritesPerUpgrade, hpMultipliersPerUpgrade, accuracyValuePerLevel, speedMultiplierPerLevel,
         usedProjectiles, spriteReplacer)
};

class TowerSpecialFanData : public TowerSpecialWeaponData {
 public:
  std::vector<float> windForceMultiplierPerLevel;
  FIELDS(TowerSpecialFanData, TowerSpecialWeaponData, windForceMultiplierPerLevel)
};
