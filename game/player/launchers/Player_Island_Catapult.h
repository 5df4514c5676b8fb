#pragma once
#include "game/data/tuning/GameMath.h"
#include "game/player/launchers/PlayerCatapultBase.h"

namespace Logic::Weapon::Catapult {

// The plain catapult: one stone at a time.
class Player_Island_Catapult : public PlayerCatapultBase {
  FIELDS(Player_Island_Catapult, PlayerCatapultBase)

 protected:
  Vector2 ShootVector() const override {
    return GameMath::GetCatapultShootVector(GameSide(), AimingDistance(), projectileScaleFactor) *
           weaponShootSpeedMultiplier;
  }
};

}  // namespace Logic::Weapon::Catapult
