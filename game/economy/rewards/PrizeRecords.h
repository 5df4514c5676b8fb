/*
 * Gives code that switches over reward kinds one short call for each manager, stock and container,
 * and declares the checks to make before a record or an upgrade is used. The accessors dereference
 * the global instances without a null test, so the managers must be set up before the first call.
 * HasRecord comes first, then HasUpgrade or EntryFor, which deal with an upgrade out of range.
 */
#pragma once
// The records and inventories of everything that can be won, for the source files that tell all kinds apart.
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Prizes {

using TankMode = Logic::Global::GameMode::TankMode::TankModeManager;

// These accessors keep nothing between calls, so an instance that is replaced is picked up by the
// next call.
inline auto& Progress() { return *Logic::Global::DataManager::instance; }
inline auto& WeaponList() { return *WeaponDataLoader::instance; }
inline auto& ProjectileStock() { return *Logic::Global::ProjectileController::instance; }
inline auto& ShieldStock() { return *Logic::Global::ShieldController::instance; }
inline auto& DefenceStock() { return *Logic::Global::GroundDefenceManager::instance; }
inline auto& TowerStock() { return *Logic::Global::PlayerTowerManager::instance; }
// Belongs to the tower manager, so it can be reached only once that instance exists.
inline auto& SpecialStock() { return *TowerStock().specialTowerWeapons; }
inline auto& Wardrobe() { return *Logic::Global::ClothesManager::instance; }
inline auto& SkillStock() { return *Logic::Global::SkillsManager::instance; }
inline auto& SpotlightStock() { return DarkModeManager::instance->spotlightData; }
inline auto& PassiveLightStock() { return DarkModeManager::instance->passiveLightData; }
inline auto& PetStock() { return *Logic::Global::PlayerPetsManager::instance; }
inline auto& Garage() { return TankMode::TankModel(); }

const TankModeModuleShopData& ShopDataOf(const GamePrizeRewardItem& garageGood);

// Both log what is wrong.
bool HasRecord(const GamePrizeRewardItem& item);
// Reads the upgrade count from the record without testing it, so HasRecord must have passed
// before.
bool HasUpgrade(const GamePrizeRewardItem& item, int upgrade);
void ReportMissingUpgrade(const GamePrizeRewardItem& item, int upgrade);

// Reads a table that has one entry per upgrade, counted from 0. With three entries, upgrade 3 is
// logged and answered with T(), which is 0 for a number.
template <class T>
T EntryFor(const GamePrizeRewardItem& item, const std::vector<T>& table, int upgrade) {
  // Reporting doesn't end the call, so the read below has to cope with the bad index itself.
  if (!IsIndexOf(table, upgrade)) ReportMissingUpgrade(item, upgrade);
  return EntryOr(table, upgrade, T());
}

}  // namespace Prizes
