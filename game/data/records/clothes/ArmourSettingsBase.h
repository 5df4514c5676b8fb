#pragma once
#include "runtime/content/Asset.h"

// What an armour's power needs beyond the values that every set has.
class ArmourSettingsBase : public Asset {
 public:
  FIELDS(ArmourSettingsBase, Asset)
};

// The paladin rises again, and a wave goes out from him.
class ArmourSettings_Paladin : public ArmourSettingsBase {
 public:
  float explosionWaveDamagePercentage = 1;
  float revivedStickmanHealthScaler = 2;
  float bossDamageScaler = 1;
  float activationDelay = 2;
  FIELDS(ArmourSettings_Paladin, ArmourSettingsBase, explosionWaveDamagePercentage, revivedStickmanHealthScaler,
         bossDamageScaler, activationDelay)
};
