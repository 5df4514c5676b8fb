#pragma once
#include "game/combat/part/WeaponPart.h"

// Marks a part behind which the crew of the main weapon is safe.
class TankModeTankWeaponShieldPart : public Component {
 public:
  FIELDS(TankModeTankWeaponShieldPart, Component)

  Ref<WeaponPart> Part() const { return Get<WeaponPart>(); }
};
