#include "game/modes/tankworld/garage/actions/TankPlatformShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode {

void TankPlatformShopActions::Buy() { tank.SetUpgrade(0); }

bool TankPlatformShopActions::Equip() {
  auto& garage = TankModeManager::TankModel();
  if (garage.SelectedTankUid() == tank.Uid()) return false;
  garage.SetSelectedTankUid(tank.Uid());
  return true;
}

}  // namespace Logic::Global::GameMode::TankMode
