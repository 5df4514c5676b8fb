#pragma once
#include "game/player/launchers/cannons/Player_cannon_1.h"
#include "game/player/launchers/tank/TankSwivelLauncher.h"

namespace Logic::Weapon::Cannon {

// The cannon on the player's tank.
class Player_Tank_cannon_1 : public TankSwivelLauncher<Player_cannon_1> {
  FIELDS(Player_Tank_cannon_1, TankSwivelLauncher, fieldSizeY)
};

}  // namespace Logic::Weapon::Cannon
