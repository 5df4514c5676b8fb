#pragma once
#include "game/core/text/TextKey.h"
#include "game/core/values/SafeValuePerLevelReadOnlyIndexer.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/RecordArt.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(PlayerWeaponType)
ENUM_AHEAD(ProjectileType)

ENUM(BuilderWeaponTypes, Player = 0, EnemyIsland = 1, EnemyGround = 2, EnemyFlying = 3, EnemyBoss = 4)

// What an enemy grid catapult throws against this weapon.
ENUM(GridCatcherType, Grid = 0, Lightning = 1)

// Sorts an enemy for those who pick their enemies at random.
struct EnemyDataCache {
  bool isInitialized = false, isFlying = false, isGround = false, isIsland = false, isStickman = false;
  RECORD(isInitialized, isFlying, isGround, isIsland, isStickman)

  EnemyDataCache() = default;
  EnemyDataCache(bool isFlying, bool isGround, bool isIsland, bool isStickman)
      : isInitialized(true), isFlying(isFlying), isGround(isGround), isIsland(isIsland), isStickman(isStickman) {}
};

struct DummyAbTest {
  bool Value = false;
  RECORD(Value)
};

// One siege weapon of either side. Tables have an entry for each upgrade, counted from 0.
class WeaponData : public Asset {
 public:
  EnemyDataCache enemyDataCache;
  // Switched on, the other record's gold, ram damage, shooting speed and health stand in for this one's.
  DummyAbTest abTest;
  Ref<WeaponData> abTestData;
  bool isLoadedInBundle = false;
  bool isPlayerWeapon = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isBoss = false;
  TemplateIn<"Enemy/", "Player/"> prefabPath;  // also the unit's name in levels and pools
  bool isAccuracyConfigurable = false;
  bool useSpriteAtlases = false;
  std::vector<std::string> atlsesFullNames;  // as many as there are upgrades
  std::vector<std::string> atlsesDestroyedNames;
  std::vector<std::string> fullPartsAtlas;
  std::vector<std::string> brokenPartsAtlas;
  std::vector<int> goldForDestroyUpgradeLevel;
  bool isAdditionalForOtherWeapon = false;
  std::vector<float> damageAtTowerRam;
  std::vector<float> radiusAtRamExplosiveMultiplier;
  std::vector<float> shootSpeedMultiplierPerLevel;
  PlayerWeaponType playerWeaponType{};  // a catapult
  int itemOpenLevel = 0;
  int weaponPurchaseCost = 0;
  std::vector<int> weaponUpgradeCost;
  std::vector<float> weaponHPMultipliers;
  GridCatcherType gridCatchType = GridCatcherType::Grid;
  ProjectileType defaultProjectile{};  // a stone
  float defaultProjectileRecharge = 0;
  std::vector<ProjectileType> availableProjectilesToShoot;
  TextKey itemNameKey;
  std::vector<SpritePath> iconPath;
  std::vector<int> defenceValueForShop;
  std::vector<TextKey> shopDescriptionKeys;
  Ref<SceneObject> prefabCatapult;
  std::vector<int> difficulty;
  std::string addedInVersion = "3.0.3";
  bool isAvailableInTankMode = false;
  bool excludeFromCampaignMode = false;
  BuilderWeaponTypes weaponType = BuilderWeaponTypes::Player;
  int stickmanCount = 0;
  std::vector<Ref<WeaponData>> childEnemies;
  FIELDS(WeaponData, Asset, enemyDataCache, abTest, abTestData, isLoadedInBundle, isPlayerWeapon, bundleType,
         isIAPPurchase, purchaseType, isBoss, prefabPath, isAccuracyConfigurable, useSpriteAtlases, atlsesFullNames,
         atlsesDestroyedNames, fullPartsAtlas, brokenPartsAtlas, goldForDestroyUpgradeLevel, isAdditionalForOtherWeapon,
         damageAtTowerRam, radiusAtRamExplosiveMultiplier, shootSpeedMultiplierPerLevel, playerWeaponType,
         itemOpenLevel, weaponPurchaseCost, weaponUpgradeCost, weaponHPMultipliers, gridCatchType, defaultProjectile,
         defaultProjectileRecharge, availableProjectilesToShoot, itemNameKey, iconPath, defenceValueForShop,
         shopDescriptionKeys, prefabCatapult, difficulty, addedInVersion, isAvailableInTankMode,
         excludeFromCampaignMode, weaponType, stickmanCount, childEnemies)

  void OnLoaded() override;

  // These four are read through here, for the alternative record may stand in.
  const std::vector<int>& GoldForDestroyUpgradeLevel() const { return Tables().goldForDestroyUpgradeLevel; }
  const std::vector<float>& DamageAtTowerRam() const { return Tables().damageAtTowerRam; }
  const std::vector<float>& ShootSpeedMultiplierPerLevel() const { return Tables().shootSpeedMultiplierPerLevel; }
  const std::vector<float>& WeaponHPMultipliers() const { return Tables().weaponHPMultipliers; }

  // A wrong upgrade is reported and gives a neutral value.
  int GetGoldForDestroyUpgradeLevel(int upgrade) const;
  int GetWeaponDifficulty(int upgrade) const;
  float GetHPMultiplier(int upgrade) const;
  float GetSpeedMultiplier(int upgrade) const;
  int GetMaxUpgradeLevel() const { return static_cast<int>(atlsesFullNames.size()); }

  int GetPurchaseCost() const { return weaponPurchaseCost; }
  int GetWeaponUpgradeCost(int upgrade) const { return weaponUpgradeCost.at(upgrade); }
  int GetCostToTargetUpgrade(int upgrade) const;
  int GetDefenceValueForShop(int upgrade) const { return defenceValueForShop.at(upgrade); }
  Ref<Sprite> GetSprite(int upgrade) const;  // the icon

  const EnemyDataCache& DataCache() const { return enemyDataCache; }
  const std::vector<ProjectileType>& GetAvailableTypes() const { return availableProjectilesToShoot; }
  ProjectileType GetAvailableType(int slot) const { return availableProjectilesToShoot.at(slot); }
  ProjectileType GetDefaultProjectile() const { return defaultProjectile; }

  // Empty for a wrong upgrade.
  std::string GetAtlasPath(int upgrade) const;
  std::string GetDestroyedAtlasPath(int upgrade) const;
  // Levels count from 1 here, and one outside the list is the nearest in it.
  auto FullPartsAtlas() const { return SafeValuePerLevelReadOnlyIndexer(fullPartsAtlas); }
  auto BrokenPartsAtlas() const { return SafeValuePerLevelReadOnlyIndexer(brokenPartsAtlas); }
  // The sprites of its parts and of its debris, wherever they lie.
  SpriteSheet FullSprites(int upgrade) const;
  SpriteSheet DestroyedSprites(int upgrade) const;
  SpriteSheet PackagedDestroyedSprites(int upgrade) const;

  const std::string& GetPrefabPath() const { return prefabPath; }
  Ref<SceneObject> GetPrefabCatapult() const;
  // The unit's template, loaded when asked for.
  Ref<SceneObject> Prefab() const;
  Ref<SceneObject> PrefabEnemy() const;

 private:
  RecordArt Art() const { return {isLoadedInBundle, bundleType}; }
  std::string DestroyedSheetName(int upgrade) const;
  const WeaponData& Tables() const { return abTest.Value && abTestData ? *abTestData : *this; }
};
