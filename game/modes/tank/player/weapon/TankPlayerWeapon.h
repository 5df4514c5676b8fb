#pragma once
#include "runtime/object/Fields.h"

class TankModeWeaponData;

// How well a main weapon must be aimed to earn the stars, in per cent.
struct TankPlayerWeapon {
  Ref<TankModeWeaponData> weaponData;
  int accuracyForStar = 50;
  int accuracyForThirdStar = 70;
  RECORD(weaponData, accuracyForStar, accuracyForThirdStar)

  int AccuracyForSecondStar() const { return accuracyForStar; }
  int AccuracyForThirdStar() const { return accuracyForThirdStar; }
};
