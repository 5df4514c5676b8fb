#pragma once
#include "game/enemies/framework/mixed/MixWeaponForm.h"

namespace Logic::Weapon {

// A form of a mixed unit that does not move by itself.
class SimpleWeaponGenericSubmodule : public MixWeaponForm<SimpleWeaponGeneric> {
 public:
  int partsScriptOrder = -1;
  FIELDS(SimpleWeaponGenericSubmodule, SimpleWeaponGeneric, partsScriptOrder, mainController)

  void FillWeaponParts() override { weaponParts = MixWeaponGeneric::PartsInOrder(*this, partsScriptOrder); }
};

}  // namespace Logic::Weapon
