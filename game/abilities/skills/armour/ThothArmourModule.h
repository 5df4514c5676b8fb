#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Skills recharge faster.
// Least form: it keeps what the suit tells it.
class ThothArmourModule : public ArmourModuleBase {
  FIELDS(ThothArmourModule, ArmourModuleBase)

 public:
  float SkillsCooldownReducer = 0;  // a share
};
