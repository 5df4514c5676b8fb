/*
 * Looks up the attack, defence and duration of a good in whichever manager keeps its kind. The
 * shop's current kind picks the source, and kinds not handled there go on to the tank garage,
 * where values come from per-upgrade lists. A stat that a kind lacks stays empty, which is
 * different from zero. Nothing is cached, so each call reads the current upgrades.
 */
#include "game/shop/info/ShopStats.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/items/ShopData.h"

namespace {
// Picks the value for an upgrade and holds to the ends of the list: of {10, 20, 30}, upgrade 1
// gives 20, 5 gives 30 and -1 gives 10. The empty list must be sorted out first, because clamp
// needs an upper bound that is not below 0.
std::optional<float> StatAt(const std::vector<int>& values, int upgrade) {
  if (values.empty()) return std::nullopt;
  return values[std::clamp<int>(upgrade, 0, values.size() - 1)];
}

// Works for any record whose ShopData has both lists. An unknown record gives no stats at all, and
// duration is never set here.
template <class Record>
ShopStats GarageStats(Ref<Record> record, int upgrade) {
  if (!record) return {};
  return {StatAt(record->ShopData().shopAttackValues, upgrade), StatAt(record->ShopData().shopDefenceValues, upgrade)};
}

// A good the player does not have is shown with the values of upgrade 0.
int OwnedUpgrade(const Owned<GarageItem>& item) { return item ? item->Upgrade() : 0; }

ShopStats TankStats(const ShopData& good, ShopPanelDataType kind) {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  using enum ShopPanelDataType;
  const auto& garage = TankModeManager::TankModel();
  // The upgrade in the good's record serves skills, shields and equipment; tanks, modules and
  // weapons take theirs from the garage.
  int uid = good.GetItemIndex(), upgrade = good.GetItemUpgrade();
  switch (kind) {
    case TankMode_Tank:
      return GarageStats(TankModeManager::TanksDataContainer()[uid], OwnedUpgrade(garage.Tanks()[uid]));
    case TankMode_Modules: {
      // A module is found through its tank, so its record must carry the tank as ParentIndex.
      // Without that tank there is nothing to show.
      Ref<TankModeTankData> platform = TankModeManager::TanksDataContainer()[good.ParentIndex()];
      if (!platform) return {};
      return GarageStats(platform->GetModuleDataByUID(uid),
                         OwnedUpgrade(garage.Tanks()[platform->Uid()]->Modules()[uid]));
    }
    case TankMode_Weapons:
      return GarageStats(TankModeManager::WeaponsDataContainer()[uid], OwnedUpgrade(garage.Weapons()[uid]));
    case TankMode_Skills: return GarageStats(TankModeManager::SkillsDataContainer()[uid], upgrade);
    case TankMode_Shields:
      // Takes over the defence alone, so a shield shows no attack bar even if its record lists
      // attack values.
      return {.defence = GarageStats(TankModeManager::ShieldsDataContainer()[uid], upgrade).defence};
    case TankMode_Equipment: return GarageStats(TankModeManager::SubWeaponsDataContainer()[uid], upgrade);
    default: return {};
  }
}

// A skill has one number, and the manager tells through its out-parameters what it measures.
// Duration with 40 gives a duration of 40 and leaves the other two empty; None leaves all three
// empty.
ShopStats SkillStats(int index, int upgrade) {
  BarStates measures = BarStates::None;
  float value = 0;
  Logic::Global::SkillsManager::instance->GetShopBarData(index, upgrade, measures, value, false);
  switch (measures) {
    case BarStates::Attack: return {.attack = value};
    case BarStates::Defence: return {.defence = value};
    case BarStates::Duration: return {.duration = value};
    default: return {};
  }
}
}  // namespace

ShopStats ShopStats::Of(const ShopData& good, const ShopManager& shop) {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  // The index has a meaning only together with the shop's kind: the same number names another good
  // on another tab.
  int index = good.GetItemIndex();
  switch (shop.CurrentType()) {
    case Weapons: return {.defence = WeaponDataLoader::instance->GetDefenceValueForShop(index, false)};
    case Projectiles:
    // Tank mode shares the projectile data of the normal mode, so this case must not fall to
    // TankStats.
    case TankMode_Projectiles: return {.attack = ProjectileController::instance->GetDamageByIndex(index)};
    case Shields: return {.defence = ShieldController::instance->GetShieldDefenceValue(index, good.GetItemUpgrade())};
    case GroundDefences:
      // Values without names fill the struct in its order, attack first and defence second.
      return {GroundDefenceManager::instance->GetDefenceDamageValue(index),
              GroundDefenceManager::instance->GetDefenceDefenceValue(index)};
    case Towers: return {.defence = PlayerTowerManager::instance->GetDefenceValueForShop(index, false)};
    case TowerSlot: return {.attack = PlayerTowerManager::instance->GetWeaponDamageValue(index)};
    case Armour:
    case TankMode_Armour:
      // An armour index is unique only within its body region, so the region being browsed goes
      // along.
      return {.defence = ClothesManager::instance->GetDefenceValueForShop(shop.CharaterRegionToLoad, index, true)};
    case Skills: return SkillStats(index, good.GetItemUpgrade());
    case TowerSpecialSlot: {
      const SpecialTowerWeaponsManager& specials = *PlayerTowerManager::instance->specialTowerWeapons;
      return {specials.GetCurrentWeaponAttackValue(index), specials.GetCurrentWeaponDefenceValue(index)};
    }
    case Pets:
      return {PlayerPetsManager::instance->GetShopAttackValue(index, false),
              PlayerPetsManager::instance->GetShopDefenceValue(index, false)};
    // Kinds that TankStats does not know either come back empty, which hides all the bars.
    default: return TankStats(good, shop.CurrentType());
  }
}
