#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/player/launchers/ballistas/Player_ballista_1.h"
#include "game/player/launchers/tank/TankSwivelLauncher.h"

namespace Logic::Weapon::Ballista {

// The ballista on the player's tank. Its bolts carry a tag, by which tasks know them.
class Player_Tank_ballista_1 : public TankSwivelLauncher<Player_ballista_1> {
  FIELDS(Player_Tank_ballista_1, TankSwivelLauncher, fieldSizeY)

 public:
  void Shoot() override {
    if (projectile) projectile->Tags().Add("PlayerBallista");
    TankSwivelLauncher::Shoot();
  }
};

}  // namespace Logic::Weapon::Ballista
