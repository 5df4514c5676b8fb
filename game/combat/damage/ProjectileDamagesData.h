#pragma once
#include <typeindex>

#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/object/Component.h"

class EffectContactsReaction;

namespace Logic::Projectile {

struct ProjectileOverrideDamageData;

// How a projectile hurts. Content sets it; whoever prepares a single flight changes the runtime copies, which the next
// flight takes anew.
class ProjectileDamagesData : public Component {
 public:
  bool hasHitDamage = true;
  bool hasSplashDamage = false;
  bool hasShieldPenetratingDamage = false;      // through the parts that shield others
  bool hasShieldPenetratingRuntime = false;     // through the tower's portal and dome
  bool hasShieldPartPenetratingDamage = false;  // through the parts that shield stickmen
  float hitDamageMultiplier = 1;
  float splashDamageMultiplier = 1;
  float splashRadius = 5;
  bool hasHitImposeEffect = false;
  bool hasSplashImposeEffect = true;
  bool hasFriendlyFire = false;
  float frozenPartDamageMultiplier = 1.7f;
  bool hasTeslaIgnore = false;   // tesla armour doesn't repel it
  bool hasFrozenIgnore = false;  // it can't be frozen
  bool doFriendlyProjectilesApplyImposeEffect = true;
  Ref<EffectContactsReaction> imposeEffect;  // fire, acid, frost …
  FIELDS(ProjectileDamagesData, Component, hasHitDamage, hasSplashDamage, hasShieldPenetratingDamage,
         hasShieldPenetratingRuntime, hasShieldPartPenetratingDamage, hitDamageMultiplier, splashDamageMultiplier,
         splashRadius, hasHitImposeEffect, hasSplashImposeEffect, hasFriendlyFire, frozenPartDamageMultiplier,
         hasTeslaIgnore, hasFrozenIgnore, doFriendlyProjectilesApplyImposeEffect, imposeEffect)

  // What a launcher may change for its shots.
  INNER_ENUM(Fields, HasHitDamageRuntime = 0, HasSplashDamageRuntime = 1, HasShieldPenetratingDamageRuntime = 2,
             HitDamageMultiplierRuntime = 3, SplashDamageMultiplierRuntime = 4, SplashRadiusRuntime = 5,
             HasHitImposeEffectRuntime = 6, HasSplashImposeEffectRuntime = 7, HasFriendlyFireRuntime = 8,
             EffectDurationRuntime = 9, EffectDamageRuntime = 10, HasShieldPartPenetratingDamageRuntime = 11,
             DoFriendlyProjectilesAplyImposeEffectRuntime = 12, HasShieldPenetratingRuntime = 13, HasTeslaIgnore = 14,
             HasFrozenIgnore = 15)

  bool HasHitDamageRuntime = true;
  bool HasSplashDamageRuntime = false;
  bool HasShieldPenetratingDamageRuntime = false;
  bool HasShieldPenetratingRuntime = false;
  bool HasShieldPartPenetratingDamageRuntime = false;
  float SplashRadiusRuntime = 5;
  bool HasHitImposeEffectRuntime = false;
  bool HasSplashImposeEffectRuntime = true;
  bool HasFriendlyFireRuntime = false;
  float FrozenPartDamageMultiplierRuntime = 1.7f;
  bool HasTeslaIgnore = false;
  bool HasFrozenIgnore = false;
  bool DoFriendlyProjectilesApplyImposeEffectRuntime = true;
  ExtraValuesCollection AllDamageMultipliers;  // of this flight, by who set them
  bool isInitialized = false;

  void Initialize();
  void ResetVariables();
  void OverrideData(const ProjectileOverrideDamageData& overrideData);
  static std::type_index GetParamTypeOfValue(Fields field);  // float or bool

  // Read, they hold all the multipliers of this flight; setting them leaves those in force.
  float HitDamageMultiplierRuntime() const { return runtimeHitDamageScaler * AllDamageMultipliers.Multiplier(); }
  float SplashDamageMultiplierRuntime() const { return runtimeSplashDamageScaler * AllDamageMultipliers.Multiplier(); }
  void SetHitDamageMultiplierRuntime(float value) { runtimeHitDamageScaler = value; }
  void SetSplashDamageMultiplierRuntime(float value) { runtimeSplashDamageScaler = value; }

  void SetTempHasHitDamage(bool value) { HasHitDamageRuntime = value; }
  void SetTempHasSplashDamage(bool value) { HasSplashDamageRuntime = value; }
  void SetTempHasShieldPenetratingDamage(bool value) { HasShieldPenetratingDamageRuntime = value; }
  void SetTempHasShieldPenetrating(bool value) { HasShieldPenetratingRuntime = value; }
  void SetTempHasShieldPartPenetratingDamage(bool value) { HasShieldPartPenetratingDamageRuntime = value; }
  void SetTempHitDamageMultiplier(float value) { runtimeHitDamageScaler = value; }
  void SetTempSplashDamageMultiplier(float value) { runtimeSplashDamageScaler = value; }
  void SetTempSplashRadius(float value) { SplashRadiusRuntime = value; }
  void SetTempFriendlyFire(bool value) { HasFriendlyFireRuntime = value; }
  void SetTempTeslaIgnore(bool value) { HasTeslaIgnore = value; }
  void SetTempFrozenIgnore(bool value) { HasFrozenIgnore = value; }

 private:
  float runtimeHitDamageScaler = 1;
  float runtimeSplashDamageScaler = 1;
};

// One change to how a launcher's shots hurt.
struct ProjectileOverrideDamageData {
  ProjectileDamagesData::Fields field = ProjectileDamagesData::Fields::HasHitDamageRuntime;
  float floatValue = 0;
  bool boolValue = false;
  RECORD(field, floatValue, boolValue)
};

}  // namespace Logic::Projectile
