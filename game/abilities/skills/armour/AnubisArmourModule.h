#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Its wearer hits harder and earns less.
// Least form: only its name.
class AnubisArmourModule : public ArmourModuleBase {
  FIELDS(AnubisArmourModule, ArmourModuleBase)
};
