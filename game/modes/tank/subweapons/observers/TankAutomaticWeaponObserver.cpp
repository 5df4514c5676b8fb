#include "game/modes/tank/subweapons/observers/TankAutomaticWeaponObserver.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace AutomaticWeapons {

void TankAutomaticWeaponObserver::OnEntityDestroyed() {
  AutomaticWeaponObserver::OnEntityDestroyed();
  if (auto stock = Logic::Global::GameMode::TankMode::TankModeManager::TankModel().SubWeapons()[weapon->DataUId()])
    stock->ShopActions().Subtract(weapon->SlotUid());
}

}  // namespace AutomaticWeapons
