#pragma once
#include "runtime/object/Component.h"

class WeaponController;

namespace Logic::Additional {

// Least form: knows the weapon that it protects; it clears nothing yet.
class ClearZone : public Component {
  FIELDS(ClearZone, Component)

 public:
  void SetProtectingWeapon(Ref<WeaponController> weapon) { protectingWeapon = weapon; }

 private:
  Ref<WeaponController> protectingWeapon;
};

}  // namespace Logic::Additional
