#pragma once
#include "game/modes/tank/player/weapon/TankPlayerWeapon.h"
#include "runtime/content/Asset.h"

// What the stars ask of each of the tank's weapons.
class TankModeWinStarsData : public Asset {
 public:
  std::vector<TankPlayerWeapon> weapon;
  FIELDS(TankModeWinStarsData, Asset, weapon)
};
