#pragma once
#include "game/player/launchers/TankMountable.h"
#include "game/player/launchers/cannons/PlayerCannonBase.h"

namespace Logic::Weapon::Cannon {

// The ordinary cannon, and the parent of all others.
class Player_cannon_1 : public TankMountable<PlayerCannonBase> {
 public:
  bool fixCannonRotation = false;  // each life begins with a level barrel
  FIELDS(Player_cannon_1, TankMountable, fixCannonRotation)

  void SpawnWeapon() override {
    TankMountable::SpawnWeapon();
    if (fixCannonRotation) cannonLauncher->transform.SetLocalRotation({});
  }
  void OnFrame() override {
    if (CanBeControlled()) MobileControl();
  }
};

}  // namespace Logic::Weapon::Cannon
