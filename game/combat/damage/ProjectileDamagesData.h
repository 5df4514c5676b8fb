#pragma once
#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/object/Component.h"

namespace Logic::Projectile {

struct ProjectileDamages {
  bool hasHitDamage = true;
  bool hasSplashDamage = false;
  bool hasShieldPenetratingDamage = false;
  bool hasShieldPartPenetratingDamage = false;
  bool hasFriendlyFire = false;
  float hitDamageMultiplier = 1;
  float splashDamageMultiplier = 1;
  float splashRadius = 5;
  float frozenPartDamageMultiplier = 1.7f;
};

// How a projectile hurts. Content sets it; whoever prepares a single flight changes the runtime copy, which the next
// flight takes anew.
class ProjectileDamagesData : public Component, public ProjectileDamages {
 public:
  FIELDS(ProjectileDamagesData, Component, hasHitDamage, hasSplashDamage, hasShieldPenetratingDamage,
         hasShieldPartPenetratingDamage, hasFriendlyFire, hitDamageMultiplier, splashDamageMultiplier, splashRadius,
         frozenPartDamageMultiplier)

  INNER_ENUM(Fields, HitDamageMultiplierRuntime = 3)  // what a launcher may change for its shots

  ProjectileDamages runtime;
  ExtraValuesCollection AllDamageMultipliers;  // of this flight, by who set them

  void ResetVariables();
  void OverrideData(const struct ProjectileOverrideDamageData& overrideData);
  float HitDamageMultiplierRuntime() const { return runtime.hitDamageMultiplier * AllDamageMultipliers.Multiplier(); }
  float SplashDamageMultiplierRuntime() const {
    return runtime.splashDamageMultiplier * AllDamageMultipliers.Multiplier();
  }
};

struct ProjectileOverrideDamageData {
  ProjectileDamagesData::Fields field = ProjectileDamagesData::Fields::HitDamageMultiplierRuntime;
  float floatValue = 0;
  RECORD(field, floatValue)
};

}  // namespace Logic::Projectile
