/*
 * Changes a platform's upgrade or makes it the selected one. A raise and a new selection both send
 * the same event, with the platform's uid and upgrade, while a purchase only rechecks the
 * achievement.
 */
#include "game/modes/tankworld/garage/actions/TankPlatformShopActions.h"

#include "game/core/events/GameEventType.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/actions/GarageNews.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode {
void TankPlatformShopActions::Buy() {
  // Ownership starts at upgrade 0, so the first call of Upgrade() after this asks for 1.
  tank.SetUpgrade(0);
  GarageNews::Recheck(AchievementType::TM_UpdateAllPlatforms);
}

bool TankPlatformShopActions::Upgrade() { return UpgradeTo(tank.Upgrade() + 1); }

bool TankPlatformShopActions::UpgradeTo(int itemUpgrade) {
  if (!tank.RaiseUpgradeTo(itemUpgrade)) return false;
  Preview();
  GarageNews::Recheck(AchievementType::TM_UpdateAllPlatforms);
  return true;
}

bool TankPlatformShopActions::Equip() {
  // Choosing the selected platform again changes nothing and sends no event.
  if (TankModeManager::TankModel().SelectedTankUid() == tank.Uid()) return false;
  TankModeManager::TankModel().SetSelectedTankUid(tank.Uid());
  Preview();
  return true;
}

void TankPlatformShopActions::Preview() { GarageNews::Announce(GameEventType::ON_TANK_SELECTION_CHANGED, tank); }
}  // namespace Logic::Global::GameMode::TankMode
