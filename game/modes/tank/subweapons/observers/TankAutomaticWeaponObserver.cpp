#include "game/modes/tank/subweapons/observers/AutomaticWeaponObserver.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace AutomaticWeapons {

// What the player's tank loses in battle is gone from his stock.
class TankAutomaticWeaponObserver : public AutomaticWeaponObserver {
 public:
  FIELDS(TankAutomaticWeaponObserver, AutomaticWeaponObserver)

 protected:
  void OnEntityDestroyed() override;
};

void TankAutomaticWeaponObserver::OnEntityDestroyed() {
  AutomaticWeaponObserver::OnEntityDestroyed();
  if (auto stock = Logic::Global::GameMode::TankMode::TankModeManager::TankModel().SubWeapons()[weapon->DataUId()])
    stock->ShopActions().Subtract(weapon->SlotUid());
}

}  // namespace AutomaticWeapons
