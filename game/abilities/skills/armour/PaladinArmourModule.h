#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"
#include "game/data/records/clothes/ArmourSettingsBase.h"

// Its wearer rises again, once.
// Least form: it keeps what the suit tells it.
class PaladinArmourModule : public ArmourModuleBase {
  FIELDS(PaladinArmourModule, ArmourModuleBase)

 public:
  void Initialize(Ref<ArmourSettings_Paladin> setting, Logic::Character::CharacterBase&) { settings = setting; }
  float HealthScaler() const { return 1; }  // until he has risen

 private:
  Ref<ArmourSettings_Paladin> settings;
};
