#include "game/modes/tankworld/garage/actions/TankShieldShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode::Data {

void TankShieldShopActions::Buy() { shield.SetUpgrade(0); }

void TankShieldShopActions::UpgradeTo(int itemUpgrade) {
  if (shield.Upgrade() < itemUpgrade) shield.SetUpgrade(itemUpgrade);
}

bool TankShieldShopActions::Equip() {
  auto& garage = TankModeManager::TankModel();
  if (garage.SelectedShieldUid() == shield.Uid()) return false;
  garage.SetSelectedShieldUid(shield.Uid());
  return true;
}

}  // namespace Logic::Global::GameMode::TankMode::Data
