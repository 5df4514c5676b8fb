#pragma once
#include "runtime/object/Component.h"

// Least form: its unit keeps its own recharge times.
class TankModeWeaponSettingsOverrider : public Component {
  FIELDS(TankModeWeaponSettingsOverrider, Component)
};
