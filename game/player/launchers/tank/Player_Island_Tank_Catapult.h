/*
 * Gives the tower's island catapult its tank behaviour through TankCatapult, and adds only a fixed
 * mass for the spoons.
 */
#pragma once
#include "game/player/launchers/catapults/Player_Island_Catapult.h"
#include "game/player/launchers/tank/TankCatapult.h"

namespace Logic::Weapon::Catapult {

// The catapult on the player's tank.
class Player_Island_Tank_Catapult : public TankCatapult<Player_Island_Catapult> {
  // These belong to the template bases; fieldSizeX is left out because InitializeWeapon works it
  // out from the view.
  FIELDS(Player_Island_Tank_Catapult, TankCatapult, fieldSizeY, movingShootForceMultiplier)

 public:
  void SpawnWeapon() override {
    TankCatapult::SpawnWeapon();
    SetSpoonsMass(5);
  }
};

}  // namespace Logic::Weapon::Catapult
