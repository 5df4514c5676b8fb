/*
 * Gives the player a module at upgrade 0 or raises one, then announces its new state and has the
 * platform achievement checked again.
 */
#include "game/modes/tankworld/garage/actions/TankModuleShopActions.h"

#include "game/core/events/GameEventType.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tankworld/garage/actions/GarageNews.h"
#include "game/modes/tankworld/garage/saved/TankModule.h"

namespace Logic::Global::GameMode::TankMode {
void TankModuleShopActions::Buy() {
  module.SetUpgrade(0);
  // Comes after the write, for the event carries the upgrade that the module has at this moment.
  GarageNews::Announce(GameEventType::ON_TANK_MODULE_UPDATED, module);
  GarageNews::Recheck(AchievementType::TM_UpdateAllPlatforms);
}

bool TankModuleShopActions::Upgrade() { return UpgradeTo(module.Upgrade() + 1); }

bool TankModuleShopActions::UpgradeTo(int itemUpgrade) {
  // A refused raise ends here, without event or recheck.
  if (!module.RaiseUpgradeTo(itemUpgrade)) return false;
  GarageNews::Announce(GameEventType::ON_TANK_MODULE_UPDATED, module);
  GarageNews::Recheck(AchievementType::TM_UpdateAllPlatforms);
  return true;
}
}  // namespace Logic::Global::GameMode::TankMode
