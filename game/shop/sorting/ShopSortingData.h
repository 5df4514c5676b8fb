/*
 * Holds the shop's display order as lists of references to the goods' records, and lets other code
 * reach the right list by kind. A place in a list is a place in the shop. VisitList turns a
 * ShopPanelDataType into the matching list, whose type differs from kind to kind, so code that
 * reads the order can be written once for all of them.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/sorting/SortItems.h"
#include "runtime/content/Asset.h"

namespace Model::ShopSorting {
// The order in which the shop lists its goods. The castle's that it leaves out follow the others; the tank's, and
// clothes, are not sold then.
class ShopSortingData : public Asset {
 public:
  SortItems::SortedWeaponList weaponList;
  SortItems::SortedSkillList skillList;
  // Serves both Armour and TankMode_Armour, though ShopCatalogue::NaturalOrder gives each of these
  // kinds its own choice of sets.
  SortItems::SortedClothesList clothesList;
  SortItems::SortedTowerWeaponList towerWeaponList;
  SortItems::SortedTowerSpecialWeaponList towerSpecialWeaponList;
  SortItems::SortedShieldList shieldList;
  SortItems::SortedGroundDefenceList groundDefenceList;
  SortItems::SortedSpotlightList spotlightList;
  SortItems::SortedPassiveLightList passiveLightList;
  SortItems::SortedPetList playerPetList;
  SortItems::SortedTankPlatformList tankPlatformList;
  SortItems::SortedTankPlatformModuleList tankPlatformModulesList;
  SortItems::SortedTankWeaponList tankWeaponsList;
  SortItems::SortedTankShieldList tankShieldsList;
  SortItems::SortedTankSubWeaponsList tankSubWeaponsList;
  SortItems::SortedTankSkillList tankSkillsList;
  FIELDS(ShopSortingData, Asset, weaponList, skillList, clothesList, towerWeaponList, towerSpecialWeaponList,
         shieldList, groundDefenceList, spotlightList, passiveLightList, playerPetList, tankPlatformList,
         tankPlatformModulesList, tankWeaponsList, tankShieldsList, tankSubWeaponsList, tankSkillsList)

  // Hands the list of that kind to the visitor, if it has one.
  template <class Visitor>
  void VisitList(ShopPanelDataType kind, Visitor visit) const {
    // The lists have different item types, so the visitor must be callable with all of them, as a
    // generic lambda is, and must return nothing. It comes by value: a result has to be captured
    // by reference or it stays behind in the copy.
    switch (kind) {
      case ShopPanelDataType::Weapons: return visit(weaponList);
      case ShopPanelDataType::Skills: return visit(skillList);
      case ShopPanelDataType::TankMode_Armour:
      case ShopPanelDataType::Armour: return visit(clothesList);
      case ShopPanelDataType::TowerSlot: return visit(towerWeaponList);
      case ShopPanelDataType::TowerSpecialSlot: return visit(towerSpecialWeaponList);
      case ShopPanelDataType::Shields: return visit(shieldList);
      case ShopPanelDataType::GroundDefences: return visit(groundDefenceList);
      case ShopPanelDataType::Spotlight: return visit(spotlightList);
      case ShopPanelDataType::PassiveLight: return visit(passiveLightList);
      case ShopPanelDataType::Pets: return visit(playerPetList);
      case ShopPanelDataType::TankMode_Tank: return visit(tankPlatformList);
      case ShopPanelDataType::TankMode_Modules: return visit(tankPlatformModulesList);
      case ShopPanelDataType::TankMode_Weapons: return visit(tankWeaponsList);
      case ShopPanelDataType::TankMode_Shields: return visit(tankShieldsList);
      case ShopPanelDataType::TankMode_Equipment: return visit(tankSubWeaponsList);
      case ShopPanelDataType::TankMode_Skills: return visit(tankSkillsList);
      // Kinds without a list, such as Towers, do not reach the visitor, so a caller needs a result
      // that is valid without the call.
      default: return;
    }
  }
};
}  // namespace Model::ShopSorting
