#pragma once
#include "game/data/records/weapon/WeaponData.h"

// The percent of its shots that must hit for the second and the third star, for each of the player's weapons.
class WinStarsData : public Asset {
 public:
  struct PlayerWeapon {
    PlayerWeaponType weaponType{};
    int secondStar = 0, thirdStar = 0;
    RECORD(weaponType, secondStar, thirdStar)
  };

  std::vector<PlayerWeapon> weapon;
  FIELDS(WinStarsData, Asset, weapon)
};
