/*
 * Makes, for each kind of goods that can be sorted, an entry type that refers to one record and a
 * list of such entries. The name of the field varies with the kind, but Data and SetData are the
 * same everywhere, so template code can read or fill a list without knowing the field. The macro
 * is removed at the end, so its name does not reach the files that include this one.
 */
#pragma once

#include "runtime/object/Component.h"

// Declarations are enough to name these in a Ref here; code that reads a record's members must
// include its definition.
class ClothesSetData;
class GroundDefenceData;
class PassiveLightingData;
class ShieldData;
class SkillData;
class SpotlightTowerData;
class TankModeShieldData;
class TankModeSkillData;
class TankModeSubWeaponData;
class TankModeTankData;
class TankModeTankModuleData;
class TankModeWeaponData;
class TowerSpecialWeaponData;
class TowerWeaponData;
class WeaponData;
namespace Model {
// Stands in Model, unlike the others, and is still found without a prefix because the lists below
// are in a namespace inside Model.
class PlayerPetData;
}

// An entry of a sorted list names one good's record, and is written ["Weapon Data/Player/Cannon"].
#define SORTED_LIST(List, Item, Good, field)       \
  struct Item {                                    \
    Ref<Good> field;                               \
    RECORD(field)                                  \
    Ref<Good> Data() const { return field; }       \
    void SetData(Ref<Good> data) { field = data; } \
  };                                               \
  using List = std::vector<Item>;

namespace Model::ShopSorting::SortItems {
// Gives the struct WeaponSortItem with the field weaponData, and SortedWeaponList as a vector of
// it.
SORTED_LIST(SortedWeaponList, WeaponSortItem, WeaponData, weaponData)
SORTED_LIST(SortedSkillList, SkillSortItem, SkillData, skillData)
SORTED_LIST(SortedClothesList, ClothesSortItem, ClothesSetData, clothesSetData)
SORTED_LIST(SortedTowerWeaponList, TowerWeaponSortItem, TowerWeaponData, weaponData)
SORTED_LIST(SortedTowerSpecialWeaponList, TowerSpecialWeaponSortItem, TowerSpecialWeaponData, weaponData)
SORTED_LIST(SortedShieldList, ShieldSortItem, ShieldData, shieldData)
SORTED_LIST(SortedGroundDefenceList, GroundDefenceSortItem, GroundDefenceData, defenceData)
SORTED_LIST(SortedSpotlightList, SpotlightSortItem, SpotlightTowerData, spotlightData)
SORTED_LIST(SortedPassiveLightList, PassiveLightSortItem, PassiveLightingData, passiveLightData)
SORTED_LIST(SortedPetList, PlayerPetSortItem, PlayerPetData, petData)
SORTED_LIST(SortedTankPlatformList, TankPlatformSortItem, TankModeTankData, platformData)
SORTED_LIST(SortedTankPlatformModuleList, TankPlatformModuleSortItem, TankModeTankModuleData, platformModuleData)
SORTED_LIST(SortedTankWeaponList, TankWeaponSortItem, TankModeWeaponData, weaponData)
SORTED_LIST(SortedTankShieldList, TankShieldSortItem, TankModeShieldData, shieldData)
SORTED_LIST(SortedTankSubWeaponsList, TankSubWeaponSortItem, TankModeSubWeaponData, subWeaponData)
SORTED_LIST(SortedTankSkillList, TankSkillSortItem, TankModeSkillData, skillData)
}  // namespace Model::ShopSorting::SortItems

#undef SORTED_LIST
