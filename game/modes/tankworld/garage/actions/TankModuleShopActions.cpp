#include "game/modes/tankworld/garage/actions/TankModuleShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode {

void TankModuleShopActions::Buy() { module.SetUpgrade(0); }

void TankModuleShopActions::UpgradeTo(int itemUpgrade) {
  if (module.Upgrade() < itemUpgrade) module.SetUpgrade(itemUpgrade);
}

}  // namespace Logic::Global::GameMode::TankMode
