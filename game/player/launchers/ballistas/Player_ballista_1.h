/*
 * Joins the player's bow to the tank companion's notices and adds only the per-frame control, run
 * while CanBeControlled holds.
 */
#pragma once
#include "game/player/launchers/TankMountable.h"
#include "game/player/launchers/ballistas/PlayerBallistaBase.h"

namespace Logic::Weapon::Ballista {

// The ordinary ballista.
class Player_ballista_1 : public TankMountable<PlayerBallistaBase> {
  FIELDS(Player_ballista_1, TankMountable)

 public:
  void OnFrame() override {
    if (CanBeControlled()) MobileControl();
  }
};

}  // namespace Logic::Weapon::Ballista
