#pragma once
#include "runtime/content/Asset.h"

class TankModeWeaponData;

// Percent of the shots that must hit for the second and for the third star, with one of the tank's weapons.
struct TankPlayerWeapon {
  Ref<TankModeWeaponData> weaponData;
  int accuracyForStar = 50, accuracyForThirdStar = 70;
  RECORD(weaponData, accuracyForStar, accuracyForThirdStar)
};

class TankModeWinStarsData : public Asset {
 public:
  std::vector<TankPlayerWeapon> weapon;
  FIELDS(TankModeWinStarsData, Asset, weapon)
};
