#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Fields.h"

class Asset;
class ClothesSetData;
class GroundDefenceData;
class PassiveLightingData;
class ProjectileData;
class ShieldData;
class SkillData;
class SpotlightTowerData;
class TankModeShieldData;
class TankModeSkillData;
class TankModeSubWeaponData;
class TankModeTankData;
class TankModeTankModuleData;
class TankModeWeaponData;
class TowerData;
class TowerSpecialWeaponData;
class TowerWeaponData;
class WeaponData;
namespace Model {
class PlayerPetData;
}

// Anything that the game hands out: its kind, how much of it, and the one record that belongs to that kind.
// GamePrizeHelper grants it and answers questions about it.
struct GamePrizeRewardItem {
  bool isMainItem = false;  // the headline of a pack
  int itemCount = 0;
  int itemUpgrade = 0;
  ShopPanelDataType itemType = ShopPanelDataType::Weapons;
  Ref<WeaponData> weaponData{};
  Ref<ProjectileData> projectileData{};
  Ref<SkillData> skillData{};
  Ref<ClothesSetData> clothesSetData{};
  CharacterBodyRegion clothesRegion = CharacterBodyRegion::FullSet;
  Ref<TowerData> towerData{};
  Ref<TowerWeaponData> towerWeaponData{};
  Ref<TowerSpecialWeaponData> specialWeaponData{};
  Ref<ShieldData> shieldData{};
  Ref<GroundDefenceData> groundDefenceData{};
  Ref<SpotlightTowerData> spotlightData{};
  Ref<PassiveLightingData> passiveLightData{};
  Ref<Model::PlayerPetData> playerPetData{};
  DecorationItemId decorationsName = DecorationItemId::None;
  DecorationTheme decorationTheme = DecorationTheme::None;
  Ref<TankModeTankData> tankModeTankData{};
  Ref<TankModeTankModuleData> tankModeTankModuleData{};
  Ref<TankModeWeaponData> tankModeWeaponData{};
  Ref<TankModeSkillData> tankModeSkillData{};
  Ref<TankModeSubWeaponData> tankModeSubweaponData{};
  Ref<TankModeShieldData> tankModeShieldData{};
  RECORD(isMainItem, itemCount, itemUpgrade, itemType, weaponData, projectileData, skillData, clothesSetData,
         clothesRegion, towerData, towerWeaponData, specialWeaponData, shieldData, groundDefenceData, spotlightData,
         passiveLightData, playerPetData, decorationsName, decorationTheme, tankModeTankData, tankModeTankModuleData,
         tankModeWeaponData, tankModeSkillData, tankModeSubweaponData, tankModeShieldData)

  int CompareTo(const GamePrizeRewardItem& other) const;  // 0 for the same reward; it is no order
  std::string ToString() const;
  void Validate();                   // drops the records of other kinds
  Ref<Asset> GetScriptable() const;  // of the tank's kinds only

  Ref<Asset> Record() const;  // of any kind that has one
  bool NeedsRecord() const;
  bool IsGarageGood() const {
    return itemType >= ShopPanelDataType::TankMode_Tank && itemType <= ShopPanelDataType::TankMode_Equipment;
  }
};
