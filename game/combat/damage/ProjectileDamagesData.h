#pragma once
#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/object/Component.h"

namespace Logic::Projectile {

// How a projectile hurts. Content sets the values; whoever prepares a single flight changes their runtime copies, which the next flight
// takes anew.
class ProjectileDamagesData : public Component {
 public:
  struct Values {
    bool hasHitDamage = true;
    bool hasSplashDamage = false;
    bool hasShieldPenetratingDamage = false;
    bool hasShieldPartPenetratingDamage = false;
    bool hasFriendlyFire = false;
    float hitDamageMultiplier = 1;
    float splashDamageMultiplier = 1;
    float splashRadius = 5;
    float frozenPartDamageMultiplier = 1.7f;
    RECORD(hasHitDamage, hasSplashDamage, hasShieldPenetratingDamage, hasShieldPartPenetratingDamage, hasFriendlyFire, hitDamageMultiplier,
           splashDamageMultiplier, splashRadius, frozenPartDamageMultiplier)
  };

  Values values;
  FIELDS(ProjectileDamagesData, Component, values)

  Values runtime;
  ExtraValuesCollection AllDamageMultipliers;  // of this flight, by who set them

  void ResetVariables();
  float HitDamageMultiplierRuntime() const { return runtime.hitDamageMultiplier * AllDamageMultipliers.Multiplier(); }
  float SplashDamageMultiplierRuntime() const { return runtime.splashDamageMultiplier * AllDamageMultipliers.Multiplier(); }
};

}  // namespace Logic::Projectile
