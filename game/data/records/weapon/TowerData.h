/*
 * Holds one tower's content together with the weapons now standing on it. Look and health come
 * from tables indexed by upgrade, and pictures are fetched through a RecordArt made from the
 * bundle fields. The equip methods write into the entries of towerSlots and towerSpecialSlots, so
 * the record is mutable state as well as data, and everyone who holds the same object sees the
 * change. The two slot lists are numbered separately, each from 0.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/RecordArt.h"
#include "game/data/records/weapon/TowerWeaponData.h"

// A place for a weapon on a tower. What stands there is the player's choice, written in by the tower inventory.
struct TowerSpecialSlotData {
  // Marks a slot with nothing in it. It differs from TowerWeaponType::None, which is 0, so test
  // for an empty slot against this value.
  static constexpr int Empty = 999;

  std::string name;
  int equipedWeapon = Empty;
  RECORD(name, equipedWeapon)

  bool EquipWeapon(int weapon) {
    // Stores the number as given; whether the weapon suits the slot is for the caller to settle
    // beforehand.
    equipedWeapon = weapon;
    return true;
  }
  void UnequipWeapon() { equipedWeapon = Empty; }
  void SetEquipedWeapon(int value) { equipedWeapon = value; }
  int GetEquipedWeapon() const { return equipedWeapon; }
};

// An ordinary slot takes only some weapons.
struct TowerSlotData : TowerSpecialSlotData {
  std::vector<TowerWeaponType> availableWeapons;
  RECORD(name, availableWeapons, equipedWeapon)

  const std::vector<TowerWeaponType>& GetAllAvailableWeaponTypes() const { return availableWeapons; }
};

// One of the player's towers. Tables have an entry for each upgrade, counted from 0.
class TowerData : public Asset {
 public:
  bool isLoadedInBundle = false;
  AssetBundleType BundleType = AssetBundleType::NONE;
  TemplateIn<"Castles/"> prefabName;
  std::vector<std::string> spritePerLevel;  // as many as there are upgrades
  std::vector<float> hpMultiplierPerLevel;
  // Scales the whole health table: with 2 here, an entry of 1.5 gives a multiplier of 3.
  float baseTowerHpMultiplier = 1;
  bool useOnlyLevelUnlock = false;
  std::vector<TextKey> itemNameKey;
  int itemOpenLevel = 0;
  int towerCost = 0;
  std::vector<int> towerUpgradeCost;
  std::vector<int> percentForBar;
  std::vector<SpritePath> towersSprites;
  std::vector<TextKey> shopDescriptionKeys;
  std::vector<TowerSlotData> towerSlots;
  std::vector<TowerSpecialSlotData> towerSpecialSlots;
  FIELDS(TowerData, Asset, isLoadedInBundle, BundleType, prefabName, spritePerLevel, hpMultiplierPerLevel,
         baseTowerHpMultiplier, useOnlyLevelUnlock, itemNameKey, itemOpenLevel, towerCost, towerUpgradeCost,
         percentForBar, towersSprites, shopDescriptionKeys, towerSlots, towerSpecialSlots)

  void OnLoaded() override { SpriteSheet::GiveLooks(spritePerLevel); }

  std::string GetFullPrefabPath() const { return "Prefabs/Castles/" + prefabName; }
  // A count, not an index: with 4 sheets it returns 4, while the last upgrade that GetAtlasPath
  // accepts is 3.
  int GetTowerMaxUpgradeLevel() const { return static_cast<int>(spritePerLevel.size()); }
  // -1 and a report for a wrong upgrade.
  float GetHpMultiplier(int upgrade) const;
  // Empty and a report for a wrong upgrade.
  std::string GetAtlasPath(int upgrade) const;
  // A wrong upgrade is reported by GetAtlasPath, and the empty path still goes on to the sheet
  // lookup.
  SpriteSheet Sprites(int upgrade) const { return Art().Sheet("", GetAtlasPath(upgrade)); }

  int GetCostToTargetUpgrade(int upgrade) const;
  // Unlike GetHpMultiplier, this throws std::out_of_range for an upgrade missing from the table.
  int GetPercentForShop(int upgrade) const { return percentForBar.at(upgrade); }
  // A negative upgrade shows the first picture, so -1 reads entry 0; one past the end throws.
  Ref<Sprite> GetSpriteForShop(int upgrade) const { return Art().Icon("", towersSprites.at(std::max(upgrade, 0))); }

  int GetSlotCount() const { return static_cast<int>(towerSlots.size()); }
  int GetSpecialSlotCount() const { return static_cast<int>(towerSpecialSlots.size()); }
  const std::vector<TowerWeaponType>& GetAvailableWeaponsForSlot(int slot) const {
    return towerSlots.at(slot).availableWeapons;
  }
  // The slot methods from here on check the slot number with at(), so a wrong one throws before
  // anything is changed.
  bool EquipWeapon(int slot, int weapon) { return towerSlots.at(slot).EquipWeapon(weapon); }
  bool EquipSpecialWeapon(int slot, int weapon) { return towerSpecialSlots.at(slot).EquipWeapon(weapon); }
  void UnequipWeapon(int slot) { towerSlots.at(slot).UnequipWeapon(); }
  void UnequipSpecialWeapon(int slot) { towerSpecialSlots.at(slot).UnequipWeapon(); }
  void SetEquipedWeapon(int slot, int value) { towerSlots.at(slot).SetEquipedWeapon(value); }
  void SetSpecialEquipedWeapon(int slot, int value) { towerSpecialSlots.at(slot).SetEquipedWeapon(value); }
  // Gives TowerSpecialSlotData::Empty for a vacant slot, so compare with that before using the
  // result as a weapon.
  int GetEquipedWeapon(int slot) const { return towerSlots.at(slot).equipedWeapon; }
  int GetEquipedSpecialWeapon(int slot) const { return towerSpecialSlots.at(slot).equipedWeapon; }

 private:
  RecordArt Art() const { return {isLoadedInBundle, BundleType}; }
};
