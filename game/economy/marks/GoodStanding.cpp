/*
 * Answers, for one good of the shop, whether it is owned, whether it is open and whether it
 * belongs to the player bundle, and lists which goods of a kind are to be watched. Of picks the
 * rule by kind and asks the managers of the castle or the models of the tank mode; nothing is
 * stored here, so each call gives the present state. ShopItemsMonitor walks the indices from
 * WatchedGoods, passes them to Of and makes its marks from the answers.
 */
#include "game/economy/marks/GoodStanding.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/economy/ShopSorterModule.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/items/ShopData.h"
#include "game/shop/sorting/ShopCatalogue.h"

namespace StandingRules {
using namespace Logic::Global;
using GameMode::TankMode::TankModeManager;

// Opening levels count from 1. Towers and clothes are marked when they open, the castle's other goods a level later.
static bool IsWon(int openLevel) {
  // Level statistics count from 0, so a good that opens on level 4 asks for entry 3, the level
  // before it. An opening level below 1 means open from the start.
  return openLevel < 1 || DataManager::instance->GetLevelStatistics(openLevel - 1) > 0;
}
// For opening level 4 this asks for entry 4, so that level itself must be won. The test for levels
// below 1 has to come first: 0 + 1 would otherwise ask for entry 0.
static bool IsNextWon(int openLevel) { return openLevel < 1 || IsWon(openLevel + 1); }

template <class Data>
bool IsOpenForTank(Ref<Data> good) {
  int openLevel = good->ShopData().opensOnLevel;
  // Without the tank mode even a good with no opening level stays closed. Otherwise opening level
  // 4 needs level index 3 completed.
  return TankModeManager::IsTankModeAvailable &&
         (openLevel < 1 || TankModeManager::LevelsModel()->IsLevelCompleted(openLevel - 1));
}

static GoodStanding OfWeapon(const WeaponDataLoader& weapons, int index) {
  return {DataManager::instance->GetWeaponIsBought(index) == 1, IsNextWon(weapons.GetItemOpenLevel(index)),
          weapons.IsInPlayerBundle(index)};
}

static GoodStanding OfTower(const PlayerTowerManager& towers, int index) {
  // Towers open one after another: tower 2 also needs tower 1 bought, whatever levels are won. The
  // first has none before it, and the test for 0 keeps index -1 from being asked for.
  bool isNextInOrder = index == 0 || towers.GetTowerIsBought(index - 1) >= 1;
  return {towers.GetTowerIsBought(index) >= 1, IsWon(towers.GetItemOpenLevel(index)) && isNextInOrder,
          towers.IsInPlayerBundle(index)};
}

// As in the wardrobe, the gunner's clothes open by the tank's levels, or by the castle's where its road is too short.
static bool IsSuitOpenForTank(int openLevel) {
  if (!TankModeManager::IsTankModeAvailable) return false;
  // Opening level 5 looks for tank level index 4; if the tank's road has it, that level must be
  // completed, else the castle's statistics of entry 4 decide. Levels below 1 go to IsWon, which
  // calls them open.
  return openLevel > 0 && ShopData::HasTankLevel(openLevel - 1)
             ? TankModeManager::LevelsModel()->IsLevelCompleted(openLevel - 1)
             : IsWon(openLevel);
}

// Castle and tank share one wardrobe and differ only in the levels that open a set, so the caller
// passes that rule in. Special items count as owned and so never get a mark.
static GoodStanding OfClothes(const ClothesManager& clothes, int set, bool (*isOpen)(int openLevel)) {
  return {clothes.GetClothesProgress(set, CharacterBodyRegion::FullSet) > 0 || clothes.IsSpecialItem(set),
          isOpen(clothes.GetItemOpenLevel(set))};
}

static GoodStanding OfSkill(const SkillsManager& skills, int index) {
  // Either progress or an upgrade is enough to count as owned.
  return {skills.GetSkillProgress(index) > 0 || skills.GetSkillUpgrade(index) > 0,
          IsNextWon(skills.GetItemOpenLevel(index))};
}

// Serves the spotlight, the passive light and the pets, whose inventories offer the same three
// queries.
template <class Inventory>
GoodStanding OfCompanion(const Inventory& inventory, int index) {
  return {inventory.GetItemIsBought(index) >= 1, IsNextWon(inventory.GetItemOpenLevel(index)),
          inventory.IsInPlayerBundle(index)};
}
}  // namespace StandingRules

std::vector<int> GoodStanding::WatchedGoods(ShopPanelDataType kind) {
  using enum ShopPanelDataType;
  // With an empty list the monitor has nothing to walk, so these kinds get no mark.
  if (kind == TowerSlot || kind == TowerSpecialSlot || kind == TankMode_Modules || kind == TankMode_Equipment)
    return {};
  if (kind == Armour || kind == TankMode_Armour) return ShopCatalogue::NaturalOrder(kind);
  return ShopSorterModule::DisplayOrder(kind);
}

GoodStanding GoodStanding::Of(ShopPanelDataType kind, int index) {
  using namespace StandingRules;
  using Kind = ShopPanelDataType;
  switch (kind) {
    case Kind::Weapons: return OfWeapon(*WeaponDataLoader::instance, index);
    case Kind::Shields:
      return {ShieldController::instance->IsShieldBought(index) >= 1,
              IsNextWon(ShieldController::instance->GetItemOpenLevel(index))};
    case Kind::GroundDefences:
      return {GroundDefenceManager::instance->GetDefenceCount(index) >= 1,
              IsNextWon(GroundDefenceManager::instance->GetItemOpenLevel(index))};
    case Kind::Towers: return OfTower(*PlayerTowerManager::instance, index);
    case Kind::Armour: return OfClothes(*ClothesManager::instance, index, IsWon);
    case Kind::Skills: return OfSkill(*SkillsManager::instance, index);
    case Kind::Spotlight: return OfCompanion(DarkModeManager::instance->spotlightData, index);
    case Kind::PassiveLight: return OfCompanion(DarkModeManager::instance->passiveLightData, index);
    case Kind::Pets: return OfCompanion(*PlayerPetsManager::instance, index);
    // The tank cases use one index both for the model, which knows what is owned, and for the data
    // container, which knows the opening level; the two lists must keep the same order.
    case Kind::TankMode_Tank:
      return {TankModeManager::TankModel().Tanks()[index]->IsBought(),
              IsOpenForTank(TankModeManager::TanksDataContainer()[index])};
    case Kind::TankMode_Weapons:
      return {TankModeManager::TankModel().Weapons()[index]->IsBought(),
              IsOpenForTank(TankModeManager::WeaponsDataContainer()[index])};
    case Kind::TankMode_Skills:
      return {TankModeManager::TankModel().Skills()[index]->Count() >= 1,
              IsOpenForTank(TankModeManager::SkillsDataContainer()[index])};
    case Kind::TankMode_Shields:
      return {TankModeManager::TankModel().Shields()[index]->IsBought(),
              IsOpenForTank(TankModeManager::ShieldsDataContainer()[index])};
    case Kind::TankMode_Armour: return OfClothes(*ClothesManager::instance, index, IsSuitOpenForTank);
    // Neither owned nor open, which the monitor turns into a locked good.
    default: return {};
  }
}
