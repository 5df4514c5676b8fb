#pragma once
#include "runtime/object/Component.h"

// Least form: its unit aims as it does at a castle.
class TankModeUnitWeaponTargetSetter : public Component {
  FIELDS(TankModeUnitWeaponTargetSetter, Component)
};
