#pragma once
#include "game/player/launchers/cannons/Player_cannon_1.h"

namespace Logic::Weapon::Cannon {

// A cannon for rockets. Its force stays within a band, and its dots run straight from where the engine will start.
class Player_rocket_launcher : public Player_cannon_1 {
 public:
  float overrideMinShootForce = 100, overrideMaxShootForce = 1600;
  float shootPowerMultiplier = 0.8f;
  FIELDS(Player_rocket_launcher, Player_cannon_1, overrideMinShootForce, overrideMaxShootForce, shootPowerMultiplier)

 protected:
  void GetShootDistance() override;
  void Aiming(Vector2 shootVector) override;
};

}  // namespace Logic::Weapon::Cannon
