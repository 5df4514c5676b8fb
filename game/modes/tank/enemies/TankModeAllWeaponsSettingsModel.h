#pragma once
#include "game/combat/controller/WeaponController.h"
#include "runtime/content/Asset.h"

// How each weapon of one boss shoots.
// Least form: names its boss.
class TankModeAllWeaponsSettingsModel : public Asset {
 public:
  Ref<WeaponController> unitForWeaponTuning;
  FIELDS(TankModeAllWeaponsSettingsModel, Asset, unitForWeaponTuning)
};
