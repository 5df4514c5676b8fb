/*
 * Hands out the shared player data and, while the tank mode's manager exists, first refreshes it
 * from the garage. The refresh finds the assets of the selected platform and weapon by uid and
 * stores them with their levels.
 */
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"
#include "game/modes/tankworld/models/TankModeManager.h"

TankModePlayerDataHolder::PlayerDataHolder& TankModePlayerDataHolder::Instance() {
  PlayerDataHolder& holder = InternalInstance().data;
  if (Logic::Global::GameMode::TankMode::TankModeManager::instance) LoadDataFromShop(*holder.singleplayerData);
  return holder;
}

void TankModePlayerDataHolder::LoadDataFromShop(TankModePlayerData& data) {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  auto platform = TankModeManager::TankModel().CurrentTank();
  auto weapon = TankModeManager::TankModel().CurrentWeapon();
  // Thrown before the first write, so the data keeps its former state.
  if (!platform || !weapon) throw std::logic_error("The garage has selected a platform or a weapon that it lacks");

  data.SetCurrentPlatform(TankModeManager::TanksDataContainer()[platform->Uid()]);
  std::map<int, int> levels;
  for (const auto& module : platform->Modules().GetAll()) levels[module->Uid()] = module->Level();
  // The platform is listed as a module under its own uid.
  levels[platform->Uid()] = platform->Level();
  data.SetCurrentPlatformUpgrade(levels);

  data.currentWeapon = TankModeManager::WeaponsDataContainer()[weapon->Uid()];
  // The saved upgrade counts from 0 and the level from 1, so 2 is stored as 3.
  data.currentWeaponUpgrade = weapon->Upgrade() + 1;
}
