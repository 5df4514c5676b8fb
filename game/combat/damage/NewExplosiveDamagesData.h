#pragma once
#include "runtime/object/Component.h"

// How the blast of a trap hurts: as content sets it, and as it holds for the next one.
class NewExplosiveDamagesData : public Component {
 public:
  INNER_ENUM(DamageValueType, Absolute = 0, Relative = 1)  // the second in percent of the target's full health

  bool hasFriendlyFire = true;
  DamageValueType damageType = DamageValueType::Absolute;
  float minSplashDamage = 0;
  float maxSplashDamage = 0;
  float maxDamageRadius = 0;
  FIELDS(NewExplosiveDamagesData, Component, hasFriendlyFire, damageType, minSplashDamage, maxSplashDamage,
         maxDamageRadius)

  bool HasFriendlyFireRuntime = true;
  DamageValueType DamageTypeRuntime = DamageValueType::Absolute;
  float MinSplashDamageRuntime = 0;
  float MaxSplashDamageRuntime = 0;
  float MaxSplashDamageRadiusRuntime = 0;

  void Initialize() { ResetVariables(); }
  void ResetVariables() {
    HasFriendlyFireRuntime = hasFriendlyFire;
    DamageTypeRuntime = damageType;
    MinSplashDamageRuntime = minSplashDamage;
    MaxSplashDamageRuntime = maxSplashDamage;
    MaxSplashDamageRadiusRuntime = maxDamageRadius;
  }

  void SetFriendlyFire(bool value) { HasFriendlyFireRuntime = value; }
  void SetDamageType(DamageValueType value) { DamageTypeRuntime = value; }
  void SetMinSplashDamage(float value) { MinSplashDamageRuntime = value; }
  void SetMaxSplashDamage(float value) { MaxSplashDamageRuntime = value; }
  void SetMaxDamageRadius(float value) { MaxSplashDamageRadiusRuntime = value; }
};
