#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Strikes what comes near with lightning.
// Least form: it keeps what the suit tells it.
class TeslaArmourModule : public ArmourModuleBase {
  FIELDS(TeslaArmourModule, ArmourModuleBase)
};
