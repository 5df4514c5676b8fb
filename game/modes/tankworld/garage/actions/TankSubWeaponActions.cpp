#include "game/modes/tankworld/garage/actions/TankSubWeaponActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode::Data {

void TankSubWeaponActions::Buy() {
  if (!subWeapon.HasData()) return subWeapon.SetUpgrade(0);
  subWeapon.AmountComponent().SetAmount(subWeapon.AmountComponent().Amount() + 1);
}

}  // namespace Logic::Global::GameMode::TankMode::Data
