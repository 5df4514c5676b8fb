#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

namespace Logic::Weapon {

// Least form: hears of its unit's broken parts; it drives nothing yet, so it has no sound to stop.
class UnitGroundMoving : public Component {
  FIELDS(UnitGroundMoving, Component)

 public:
  void OnPartDestroyed(WeaponPart& /*part*/) {}
};

}  // namespace Logic::Weapon
