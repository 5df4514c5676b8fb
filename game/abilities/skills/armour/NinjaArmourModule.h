#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Its wearer throws stars.
// Least form: it keeps what the suit tells it.
class NinjaArmourModule : public ArmourModuleBase {
  FIELDS(NinjaArmourModule, ArmourModuleBase)

 public:
  float damage = 0;
};
