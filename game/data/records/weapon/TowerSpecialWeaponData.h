/*
 * Describes a special tower weapon as content: its price, timing, pictures and strength at each
 * upgrade. The getters pick entries from parallel tables by the same upgrade index, while things
 * such as active time and slot icon hold for all upgrades. Art is looked up with the record's
 * bundle fields, and prefabs are loaded by name. The fan extends the record with a table of its
 * own.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/RecordArt.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(ProjectileType)

ENUM(TowerSpecialWeaponType, None = 0, Ballista_1 = 1, Fan = 2, IceCannon = 3, EnergeticBarrier = 4, DanceCannon = 5,
     LaserBombCannon = 6)

// A big weapon for a special slot of the tower, set off by the player. Tables have an entry for each upgrade, counted
// from 0.
class TowerSpecialWeaponData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isLoadedInBundle = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  TowerSpecialWeaponType type = TowerSpecialWeaponType::None;
  // A reference to type, not a second value: whatever is written through kind is at once visible
  // in type, and the two can't drift apart.
  TowerSpecialWeaponType& kind = type;  // its name in content, where "type" is the class
  TemplateIn<"Castles/SpecialWeapons/"> prefabName;
  TemplateIn<"Castles/SpecialWeaponsShop/"> prefabNameShop;
  TextKey itemNameKey;
  int buyCost = 0;
  std::vector<int> upgradeCosts;  // as many as there are upgrades
  std::vector<SpritePath> iconPath;
  std::vector<int> weaponDefenceValue;
  std::vector<int> weaponDamageValue;
  std::vector<TextKey> weaponDescriptionKey;
  int itemOpenLevel = 0;
  Ref<Sprite> slotSprite;
  float activeTime = 0;
  float rechargeTime = 0;
  // Keep this and destroyedSpritesPerUpgrade equally long, for the destroyed sheet is looked up
  // with the names from both at one index.
  std::vector<std::string> spritesPerUpgrade;
  std::vector<std::string> destroyedSpritesPerUpgrade;
  std::vector<float> hpMultipliersPerUpgrade;
  std::vector<float> accuracyValuePerLevel;
  std::vector<float> speedMultiplierPerLevel;
  ProjectileType usedProjectiles{};  // stones
  Ref<Sprite> spriteReplacer;        // takes the place of one of the tower's while it is mounted
  FIELDS(TowerSpecialWeaponData, Asset, isIAPPurchase, purchaseType, isLoadedInBundle, bundleType, kind, prefabName,
         prefabNameShop, itemNameKey, buyCost, upgradeCosts, iconPath, weaponDefenceValue, weaponDamageValue,
         weaponDescriptionKey, itemOpenLevel, slotSprite, activeTime, rechargeTime, spritesPerUpgrade,
         destroyedSpritesPerUpgrade, hpMultipliersPerUpgrade, accuracyValuePerLevel, speedMultiplierPerLevel,
         usedProjectiles, spriteReplacer)

  void OnLoaded() override { SpriteSheet::GiveLooks(spritesPerUpgrade, destroyedSpritesPerUpgrade); }

  // The number of prices decides the number of upgrades here, whereas TowerData counts its
  // sprites. With 3 prices it returns 3, and the last index is 2.
  int GetMaxUpgradeLevel() const { return static_cast<int>(upgradeCosts.size()); }
  int GetCostToTargetUpgrade(int upgrade) const;

  Ref<Sprite> GetWeaponSprite(int upgrade) const;  // the icon
  SpriteSheet GetWeaponSpriteAtlas(int upgrade) const;
  SpriteSheet GetWeaponDestroyedSpriteAtlas(int upgrade) const;
  Ref<SceneObject> GetWeaponPrefab() const;
  Ref<SceneObject> GetWeaponShopPrefab() const;

  // This getter and the five after it throw std::out_of_range for a wrong upgrade and report
  // nothing. Every table is checked against its own length, so one that is too short fails even at
  // an upgrade that GetMaxUpgradeLevel allows.
  const std::string& GetWeaponDescription(int upgrade) const { return weaponDescriptionKey.at(upgrade); }
  int GetWeaponAttackValue(int upgrade) const { return weaponDamageValue.at(upgrade); }
  int GetWeaponDefenceValue(int upgrade) const { return weaponDefenceValue.at(upgrade); }
  float GetWeaponAccuracyValue(int upgrade) const { return accuracyValuePerLevel.at(upgrade); }
  float GetWeaponSpeedMultiplier(int upgrade) const { return speedMultiplierPerLevel.at(upgrade); }
  float GetWeaponHpMultiplierPerLevel(int upgrade) const { return hpMultipliersPerUpgrade.at(upgrade); }

  const std::string& GetItemNameKey() const { return itemNameKey; }
  // The same picture at every upgrade, unlike the icon from GetWeaponSprite.
  Ref<Sprite> GetWeaponSlotIcon() const { return slotSprite; }
  Ref<Sprite> GetReplacedSprite() const { return spriteReplacer; }
  float GetWeaponActiveTime() const { return activeTime; }
  float GetWeaponRechargeTime() const { return rechargeTime; }

 private:
  // Start of the path for the intact sheets; the destroyed lookup passes it too, next to its own
  // folder.
  static constexpr const char* wholeFolder = "Sprites/TowerSpecialWeapon/Full/";
  // Made afresh from the two bundle fields at each call, so it follows their present values.
  RecordArt Art() const { return {isLoadedInBundle, bundleType}; }
};

// Adds the wind's strength by upgrade. There is no getter for it, so readers index the table
// themselves and must check the range.
class TowerSpecialFanData : public TowerSpecialWeaponData {
 public:
  std::vector<float> windForceMultiplierPerLevel;
  FIELDS(TowerSpecialFanData, TowerSpecialWeaponData, windForceMultiplierPerLevel)
};
