/*
 * Copies a projectile's configured damage values into its runtime fields and lets single ones be
 * replaced. Initialize and ResetVariables restore the whole set and OverrideData writes over it,
 * so an override made before a reset is lost. GetParamTypeOfValue tells whether the float or the
 * bool of an override counts for a field, and has to agree with the switch in OverrideData.
 */
#include "game/combat/damage/ProjectileDamagesData.h"

#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"
#include "game/core/util/Logger.h"

namespace Logic::Projectile {

void ProjectileDamagesData::Initialize() {
  ResetVariables();
  isInitialized = true;
}

void ProjectileDamagesData::ResetVariables() {
  // Both damage getters multiply by this collection, so leftovers of the last flight would scale
  // the next one.
  AllDamageMultipliers.Clear();
  HasHitDamageRuntime = hasHitDamage;
  HasSplashDamageRuntime = hasSplashDamage;
  HasShieldPenetratingDamageRuntime = hasShieldPenetratingDamage;
  HasShieldPenetratingRuntime = hasShieldPenetratingRuntime;
  HasShieldPartPenetratingDamageRuntime = hasShieldPartPenetratingDamage;
  runtimeHitDamageScaler = hitDamageMultiplier;
  runtimeSplashDamageScaler = splashDamageMultiplier;
  SplashRadiusRuntime = splashRadius;
  HasHitImposeEffectRuntime = hasHitImposeEffect;
  HasSplashImposeEffectRuntime = hasSplashImposeEffect;
  HasFriendlyFireRuntime = hasFriendlyFire;
  FrozenPartDamageMultiplierRuntime = frozenPartDamageMultiplier;
  HasTeslaIgnore = hasTeslaIgnore;
  HasFrozenIgnore = hasFrozenIgnore;
  DoFriendlyProjectilesApplyImposeEffectRuntime = doFriendlyProjectilesApplyImposeEffect;
  // Overrides of duration and damage go into the effect object itself, not into a field here, so
  // it has to be reset along with the rest.
  if (imposeEffect) imposeEffect->ResetVariables();
}

void ProjectileDamagesData::OverrideData(const ProjectileOverrideDamageData& overrideData) {
  // Bound by position: if the record's members change their order, number and flag get the wrong
  // values.
  auto [field, number, flag] = overrideData;
  switch (field) {
    case Fields::HasHitDamageRuntime: HasHitDamageRuntime = flag; break;
    case Fields::HasSplashDamageRuntime: HasSplashDamageRuntime = flag; break;
    case Fields::HasShieldPenetratingDamageRuntime: HasShieldPenetratingDamageRuntime = flag; break;
    case Fields::HasShieldPartPenetratingDamageRuntime: HasShieldPartPenetratingDamageRuntime = flag; break;
    case Fields::HasShieldPenetratingRuntime: HasShieldPenetratingRuntime = flag; break;
    case Fields::HasHitImposeEffectRuntime: HasHitImposeEffectRuntime = flag; break;
    case Fields::HasSplashImposeEffectRuntime: HasSplashImposeEffectRuntime = flag; break;
    case Fields::HasFriendlyFireRuntime: HasFriendlyFireRuntime = flag; break;
    // Replaces the scaler alone. With 2 here and collected multipliers of 1.5,
    // HitDamageMultiplierRuntime() returns 3.
    case Fields::HitDamageMultiplierRuntime: runtimeHitDamageScaler = number; break;
    case Fields::SplashDamageMultiplierRuntime: runtimeSplashDamageScaler = number; break;
    case Fields::SplashRadiusRuntime: SplashRadiusRuntime = number; break;
    case Fields::EffectDurationRuntime:
      // An effect without a duration fails the cast, and the override changes nothing.
      if (auto* effect = dynamic_cast<IHasDurationEffect*>(imposeEffect.Get())) effect->SetDuration(number);
      break;
    case Fields::EffectDamageRuntime:
      if (auto* effect = dynamic_cast<IHasDamageEffect*>(imposeEffect.Get())) effect->SetDamagePerSecond(number);
      break;
    case Fields::DoFriendlyProjectilesAplyImposeEffectRuntime: break;
    default: Dev::Logger::LogError("reeor log: OverrideData has not implement behaviour for " + ToText(field));
  }
}

// Floats are listed and the rest count as bool, so a new float field needs its case here too.
std::type_index ProjectileDamagesData::GetParamTypeOfValue(Fields field) {
  switch (field) {
    case Fields::HitDamageMultiplierRuntime:
    case Fields::SplashDamageMultiplierRuntime:
    case Fields::SplashRadiusRuntime:
    case Fields::EffectDurationRuntime:
    case Fields::EffectDamageRuntime: return typeid(float);
    default: return typeid(bool);
  }
}

}  // namespace Logic::Projectile
