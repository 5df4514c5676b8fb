/*
 * Answers, for a kind of goods, which items exist and whether one can be shown yet, by asking the
 * inventory that holds them. NaturalOrder gives indexes counted from zero for the castle's goods
 * and for clothes, and uids for the garage's other goods; the same numbers go into IsLoaded.
 * Nothing is cached here, so each call reads the managers as they are and needs them to exist.
 */
#include "game/shop/sorting/ShopCatalogue.h"

#include <numeric>

#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace ShopCatalogue {
using namespace Logic::Global;
using GameMode::TankMode::TankModeManager;
using Kind = ShopPanelDataType;

namespace {
std::vector<int> IndexesBelow(int count) {
  // Round brackets make a list of that length, where braces would make a list with the count as
  // its single element. A count of 3 gives 0, 1, 2 and a count of 0 an empty list.
  std::vector<int> indexes(count);
  std::iota(indexes.begin(), indexes.end(), 0);
  return indexes;
}

// Works on anything whose GetAll yields records with a Uid, and keeps the order in which they
// come.
template <class Goods>
std::vector<int> UidsOf(const Goods& goods) {
  std::vector<int> uids;
  for (const auto& good : goods.GetAll()) uids.push_back(good->Uid());
  return uids;
}

std::vector<int> SetsFor(AvailableModes mode) {
  const ClothesManager& clothes = *ClothesManager::instance;
  std::vector<int> sets = IndexesBelow(clothes.GetTotalClothesSetsCount());
  // The sets that remain keep their own index: if set 1 of 0, 1, 2 lacks the flag, 0 and 2 are
  // left. A set with both flags is listed in both modes.
  std::erase_if(sets, [&](int set) { return !HasFlag(clothes.IndexToData(set)->availableInModes, mode); });
  return sets;
}

// Modules are stored under their platforms, so they are gathered platform by platform into one
// list, which ByUid then makes searchable by uid.
std::vector<Ref<TankModeTankModuleData>> ModulesOfAllPlatforms() {
  std::vector<Ref<TankModeTankModuleData>> modules;
  for (Ref<TankModeTankData> platform : TankModeManager::TanksDataContainer().GetAll())
    modules.insert(modules.end(), platform->modules.begin(), platform->modules.end());
  return modules;
}
}  // namespace

std::vector<int> NaturalOrder(Kind kind) {
  switch (kind) {
    case Kind::Weapons: return IndexesBelow(WeaponDataLoader::instance->GetPlayerCatapultsCount());
    case Kind::Shields: return IndexesBelow(ShieldController::instance->GetTotalShieldCount());
    case Kind::GroundDefences: return IndexesBelow(GroundDefenceManager::instance->GetDefencesCount());
    case Kind::Towers: return IndexesBelow(PlayerTowerManager::instance->GetPlayerTowerCount());
    case Kind::TowerSlot: return IndexesBelow(PlayerTowerManager::instance->GetTotalWeaponCount());
    case Kind::Armour: return SetsFor(AvailableModes::Tower);
    case Kind::Skills: return IndexesBelow(SkillsManager::instance->GetTotalSkillCount());
    case Kind::TowerSpecialSlot:
      return IndexesBelow(PlayerTowerManager::instance->specialTowerWeapons->GetWeaponCount());
    case Kind::Spotlight: return IndexesBelow(DarkModeManager::instance->spotlightData.GetItemCount());
    case Kind::PassiveLight: return IndexesBelow(DarkModeManager::instance->passiveLightData.GetItemCount());
    case Kind::Pets: return IndexesBelow(PlayerPetsManager::instance->GetItemCount());
    case Kind::TankMode_Tank: return UidsOf(TankModeManager::TanksDataContainer());
    case Kind::TankMode_Modules: return UidsOf(ByUid(ModulesOfAllPlatforms()));
    case Kind::TankMode_Weapons: return UidsOf(TankModeManager::WeaponsDataContainer());
    case Kind::TankMode_Skills: return UidsOf(TankModeManager::SkillsDataContainer());
    case Kind::TankMode_Shields: return UidsOf(TankModeManager::ShieldsDataContainer());
    case Kind::TankMode_Equipment: return UidsOf(TankModeManager::SubWeaponsDataContainer());
    case Kind::TankMode_Armour: return SetsFor(AvailableModes::Tank);
    // A kind without a case yields no goods, so a new kind stays empty until it is added above.
    default: return {};
  }
}

// The castle's kinds leave the answer to their own manager. A garage record without the bundle
// flag counts as loaded at once; with the flag, AssetBundleManager must have the item. Kinds
// without a case give true.
bool IsLoaded(Kind kind, int itemIndex) {
  switch (kind) {
    case Kind::Weapons: return WeaponDataLoader::instance->IsLoadedInBundle(itemIndex);
    case Kind::Towers: return PlayerTowerManager::instance->IsLoadedInBundle(itemIndex);
    case Kind::TowerSpecialSlot: return PlayerTowerManager::instance->specialTowerWeapons->IsLoadedInBundle(itemIndex);
    case Kind::Spotlight: return DarkModeManager::instance->spotlightData.IsLoadedInBundle(itemIndex);
    case Kind::PassiveLight: return DarkModeManager::instance->passiveLightData.IsLoadedInBundle(itemIndex);
    case Kind::Pets: return PlayerPetsManager::instance->IsLoadedInBundle(itemIndex);
    case Kind::TankMode_Tank:
      return !TankModeManager::TanksDataContainer()[itemIndex]->isLoadedInBundle ||
             AssetBundleManager::Instance().IsTankPlatformLoaded(itemIndex, 0);
    case Kind::TankMode_Modules:
      // The joined list is built anew on each call, so checking many modules in a loop repeats
      // that work for each of them.
      return !ByUid(ModulesOfAllPlatforms())[itemIndex]->IsLoadedInBundle() ||
             AssetBundleManager::Instance().IsTankModuleLoaded(itemIndex, 0);
    case Kind::TankMode_Weapons: {
      Ref<TankModeWeaponData> weapon = TankModeManager::WeaponsDataContainer()[itemIndex];
      return !weapon->isLoadedInBundle || AssetBundleManager::Instance().IsTankWeaponLoaded(weapon, 0);
    }
    default: return true;
  }
}

bool IsPlayerBundleLoaded() {
  // Tests the pointer first, so a call before the manager exists gives false.
  return AssetBundleManager::instance && AssetBundleManager::instance->IsPlayerBundleLoaded();
}
}  // namespace ShopCatalogue
