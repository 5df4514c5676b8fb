#pragma once
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/PurchaseType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/content/Asset.h"

ENUM(PlayerWeaponType, PlayerWeaponCatapult = 0, PlayerWeaponDoubleCatapult = 1, PlayerWeaponBallista = 2,
     PlayerWeaponCannon = 3, PlayerWeaponSawCatapult = 4, PlayerWeaponSawCannon = 5, PlayerWeaponCannonBerta = 6,
     PlayerWeaponRocketLauncher = 7, PlayerWeaponEnergeticCatapult = 8, PlayerWeaponSlingshotCannon = 9,
     PlayerWeaponRailGun = 10, PlayerWeaponDoubleRocketLauncher = 11)

ENUM(BuilderWeaponTypes, Player = 0, EnemyIsland = 1, EnemyGround = 2, EnemyFlying = 3, EnemyBoss = 4)

// What an enemy grid catapult throws against this weapon.
ENUM(GridCatcherType, Grid = 0, Lightning = 1)

// Sorts an enemy for those who pick their enemies at random.
struct EnemyDataCache {
  bool _isInitialized = false, _isFlying = false, _isGround = false, _isIsland = false, _isStickman = false;
  RECORD(_isInitialized, _isFlying, _isGround, _isIsland, _isStickman)
};

struct DummyAbTest {
  bool Value = false;
  RECORD(Value)
};

// One siege weapon of either side. Tables have an entry for each upgrade, counted from 0.
class WeaponData : public Asset {
 public:
  EnemyDataCache _enemyDataCache;
  // Switched on, the other record's gold, ram damage, shooting speed and health stand in for this one's.
  DummyAbTest _abTest;
  Ref<WeaponData> _abTestData;
  bool isLoadedInBundle = false;
  bool isPlayerWeapon = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  bool isIAPPurchase = false;
  PurchaseType purchaseType = PurchaseType::NONE;
  bool isBoss = false;
  std::string prefabPath;  // below Prefabs/Player/ or Prefabs/Enemy/; also the unit's name in levels and pools
  bool _isAccuracyConfigurable = false;
  bool _useSpriteAtlases = false;
  std::vector<std::string> atlsesFullNames;  // as many as there are upgrades
  std::vector<std::string> atlsesDestroyedNames;
  std::vector<std::string> _fullPartsAtlas;
  std::vector<std::string> _brokenPartsAtlas;
  std::vector<int> _goldForDestroyUpgradeLevel;
  bool isAdditionalForOtherWeapon = false;
  std::vector<float> _damageAtTowerRam;
  std::vector<float> radiusAtRamExplosiveMultiplier;
  std::vector<float> _shootSpeedMultiplierPerLevel;
  PlayerWeaponType playerWeaponType = PlayerWeaponType::PlayerWeaponCatapult;
  int itemOpenLevel = 0;
  int weaponPurchaseCost = 0;
  std::vector<int> weaponUpgradeCost;
  std::vector<float> _weaponHPMultipliers;
  GridCatcherType gridCatchType = GridCatcherType::Grid;
  ProjectileType defaultProjectile = ProjectileType::Stone;
  float defaultProjectileRecharge = 0;
  std::vector<ProjectileType> availableProjectilesToShoot;
  std::string itemNameKey;
  std::vector<std::string> iconPath;
  std::vector<int> defenceValueForShop;
  std::vector<std::string> shopDescriptionKeys;
  Ref<SceneObject> prefabCatapult;
  std::vector<int> difficulty;
  std::string addedInVersion = "3.0.3";
  bool isAvailableInTankMode = false;
  bool excludeFromCampaignMode = false;
  BuilderWeaponTypes weaponType = BuilderWeaponTypes::Player;
  int stickmanCount = 0;
  std::vector<Ref<WeaponData>> childEnemies;
  FIELDS(WeaponData, Asset, _enemyDataCache, _abTest, _abTestData, isLoadedInBundle, isPlayerWeapon, bundleType,
         isIAPPurchase, purchaseType, isBoss, prefabPath, _isAccuracyConfigurable, _useSpriteAtlases, atlsesFullNames,
         atlsesDestroyedNames, _fullPartsAtlas, _brokenPartsAtlas, _goldForDestroyUpgradeLevel,
         isAdditionalForOtherWeapon, _damageAtTowerRam, radiusAtRamExplosiveMultiplier, _shootSpeedMultiplierPerLevel,
         playerWeaponType, itemOpenLevel, weaponPurchaseCost, weaponUpgradeCost, _weaponHPMultipliers, gridCatchType,
         defaultProjectile, defaultProjectileRecharge, availableProjectilesToShoot, itemNameKey, iconPath,
         defenceValueForShop, shopDescriptionKeys, prefabCatapult, difficulty, addedInVersion, isAvailableInTankMode,
         excludeFromCampaignMode, weaponType, stickmanCount, childEnemies)

  const std::vector<int>& goldForDestroyUpgradeLevel() const { return Tables()._goldForDestroyUpgradeLevel; }
  const std::vector<float>& damageAtTowerRam() const { return Tables()._damageAtTowerRam; }
  const std::vector<float>& shootSpeedMultiplierPerLevel() const { return Tables()._shootSpeedMultiplierPerLevel; }
  const std::vector<float>& weaponHPMultipliers() const { return Tables()._weaponHPMultipliers; }

  // A wrong upgrade is reported and gives a neutral value.
  int GetGoldForDestroyUpgradeLevel(int upgrade) const;
  int GetWeaponDifficulty(int upgrade) const;
  float GetHPMultiplier(int upgrade) const;
  float GetSpeedMultiplier(int upgrade) const;
  int GetMaxUpgradeLevel() const { return static_cast<int>(atlsesFullNames.size()); }

  // The unit's template, loaded when asked for.
  Ref<SceneObject> Prefab() const;
  Ref<SceneObject> PrefabEnemy() const;

 private:
  const WeaponData& Tables() const { return _abTest.Value && _abTestData ? *_abTestData : *this; }
};
