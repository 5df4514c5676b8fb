#include "game/modes/tankworld/garage/actions/TankWeaponShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode {

void TankWeaponShopActions::Buy() { weapon.SetUpgrade(0); }

void TankWeaponShopActions::UpgradeTo(int itemUpgrade) {
  if (weapon.Upgrade() < itemUpgrade) weapon.SetUpgrade(itemUpgrade);
}

bool TankWeaponShopActions::Equip() {
  auto& garage = TankModeManager::TankModel();
  if (garage.SelectedWeaponUid() == weapon.Uid()) return false;
  garage.SetSelectedWeaponUid(weapon.Uid());
  return true;
}

}  // namespace Logic::Global::GameMode::TankMode
