#pragma once
#include "runtime/object/Type.h"

namespace Logic::Towers {

class TowerWeaponPart;

// Stands on the root of a tower weapon, and hears when frost takes a part and lets it go.
class ITowerWeaponFrozenReact {
 public:
  virtual ~ITowerWeaponFrozenReact() = default;
  virtual void OnPartFrozen(TowerWeaponPart& part, float duration) = 0;
  virtual void OnPartUnFrozen(TowerWeaponPart& part) = 0;
};
INTERFACE(ITowerWeaponFrozenReact)

}  // namespace Logic::Towers
