#pragma once
#include "game/modes/tank/subweapons/observers/AutomaticWeaponObserver.h"

namespace AutomaticWeapons {

// What the player's tank loses in battle is gone from his stock.
class TankAutomaticWeaponObserver : public AutomaticWeaponObserver {
 public:
  FIELDS(TankAutomaticWeaponObserver, AutomaticWeaponObserver)

 protected:
  void OnEntityDestroyed() override;
};

}  // namespace AutomaticWeapons
