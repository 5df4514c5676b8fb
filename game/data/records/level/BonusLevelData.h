/*
 * Describes a level that carries its own weapon, projectiles, tower, shield, clothes, skills and
 * lights on top of what LevelData holds. Nearly all of it is plain data read through FIELDS, with
 * defaults that stand for bringing nothing. The three getters let callers ask by slot or region
 * instead of naming fields. TestDriveLevelData adds no data and only gives such a level a type of
 * its own.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/data/records/NoSkill.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/weapon/TowerData.h"

// Declared only, as the class just refers to them; code that looks inside one must include its
// header.
class ClothesSetData;
class GroundDefenceData;
class PassiveLightingData;
class ShieldData;
class SpotlightTowerData;
class TowerSpecialWeaponData;
// The fixed int lets the enum be passed by value without its list of names; the full definition
// must keep the same underlying type.
enum class CharacterBodyRegion : int;

// A level that is played with the equipment it brings, not with the player's own.
class BonusLevelData : public LevelData {
 public:
  Ref<WeaponData> spawnedWeapon;
  int weaponUpgrade = 0;
  ProjectileType defaultSlotProjectile{};  // stones
  bool defaultIsInfinitive = false;
  int defaultSlotCount = 0;
  ProjectileType firstSlotProjectile{};  // none, as in the second
  int firstSlotCount = 0;
  ProjectileType secondSlotProjectile{};
  int secondSlotCount = 0;
  Ref<TowerData> spawnedTower;
  int towerUpgrade = 0;
  // Starts with five empty entries, matching the five upgrades below.
  std::vector<Ref<TowerSpecialWeaponData>> towerSpecialSlots = std::vector<Ref<TowerSpecialWeaponData>>(5);
  std::vector<int> towerSpecialSlotsUpgrades = std::vector<int>(5);
  // Ten entries, each starting at the zero value of TowerWeaponType.
  std::vector<TowerWeaponType> towerSlots = std::vector<TowerWeaponType>(10);
  Ref<ShieldData> spawnedShield;
  int shieldUpgrade = 0;
  Ref<ClothesSetData> helmetSet, bodySet, shouldersSet, glovesSet, bootsSet;
  SkillType skillSlot1 = noSkill;
  int firstSkillCount = 0;
  // Both skill upgrades start at 3, while the other upgrades here start at 0.
  int firstSkillUpgrade = 3;
  SkillType skillSlot2 = noSkill;
  int secondSkillCount = 0;
  // FIELDS lists this same spelling, so a rename has to change both places.
  int secondsSkillUpgrade = 3;
  std::vector<Ref<GroundDefenceData>> selectedGroundDefences = std::vector<Ref<GroundDefenceData>>(4);
  Ref<SpotlightTowerData> spotlightData;
  int spotlightUpgrade = 0;
  Ref<PassiveLightingData> passiveLightData;
  int passiveUpgrade = 0;
  int levelRewardSumm = 0;
  Model::CurrencyType levelRewardCurrency = Model::CurrencyType::Gold;
  int levelTimeLimit = 0;  // seconds
  // A new member must be added to this list as well, or FIELDS does not know of it.
  FIELDS(BonusLevelData, LevelData, spawnedWeapon, weaponUpgrade, defaultSlotProjectile, defaultIsInfinitive,
         defaultSlotCount, firstSlotProjectile, firstSlotCount, secondSlotProjectile, secondSlotCount, spawnedTower,
         towerUpgrade, towerSpecialSlots, towerSpecialSlotsUpgrades, towerSlots, spawnedShield, shieldUpgrade,
         helmetSet, bodySet, shouldersSet, glovesSet, bootsSet, skillSlot1, firstSkillCount, firstSkillUpgrade,
         skillSlot2, secondSkillCount, secondsSkillUpgrade, selectedGroundDefences, spotlightData, spotlightUpgrade,
         passiveLightData, passiveUpgrade, levelRewardSumm, levelRewardCurrency, levelTimeLimit)

  // Slot 0 is the default slot; its count is not asked for here.
  ProjectileType GetProjectileTypeBySlotIndex(int slotIndex) const;
  int GetProjectileCountBySlotIndex(int slotIndex) const;
  // Null for a region that has no set.
  Ref<ClothesSetData> GetClothesSetByRegion(CharacterBodyRegion region) const;
};

// The level in which a weapon is tried out before it is bought.
class TestDriveLevelData : public BonusLevelData {
 public:
  FIELDS(TestDriveLevelData, BonusLevelData)
};
