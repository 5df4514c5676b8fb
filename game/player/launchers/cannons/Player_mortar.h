#pragma once
#include "game/data/tuning/GameMath.h"
#include "game/player/launchers/cannons/Player_cannon_1.h"

namespace Logic::Weapon::Cannon {

// A cannon whose barrel never turns: the drag only says how far the shell goes.
class Player_mortar : public Player_cannon_1 {
  FIELDS(Player_mortar, Player_cannon_1)

 protected:
  void RotateLauncher() override {}
  void GetShootDistance() override {
    constexpr float weakening = 1.6f;
    SetPower(PowerOfPull(GameMath::playerCannonMinShootPower, GameMath::playerCannonPowerCoef / weakening,
                         GameMath::playerCannonMaxShootPower / weakening));
  }
};

}  // namespace Logic::Weapon::Cannon
