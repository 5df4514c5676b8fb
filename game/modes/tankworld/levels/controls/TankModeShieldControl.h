#pragma once
#include "runtime/object/Component.h"

class WeaponController;

// Least form: it has no shield yet.
class TankModeShieldControl : public Component {
  FIELDS(TankModeShieldControl, Component)

 public:
  void PrepareShields(Ref<WeaponController>) {}
};
