/*
 * Runs one spell of damage against the entity on the same object, with an effect shown meanwhile.
 * SetImposeEffect checks, shows the effect, sets isEffectImposed and starts the routine; the
 * routine's end, the entity's destruction and disabling all lead to DisableEffect, which undoes
 * both. The flag is what keeps a second run from starting.
 */
#include "game/combat/dot/DotDamageReceiver.h"

#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/util/Logger.h"

void DotDamageReceiver::OnCreated() {
  damagedEntity = Get<IDamagedEntity>();
  if (!damagedEntity) Dev::Logger::LogError("Damage receiver not implemented IDamagedEntity: " + Name());
}

void DotDamageReceiver::OnEnabled() {
  if (damagedEntity) damagedEntity->OnDestroyedAction.Add(this, &DotDamageReceiver::ForceStop);
}

void DotDamageReceiver::OnDisabled() {
  if (damagedEntity) damagedEntity->OnDestroyedAction.Remove(this, &DotDamageReceiver::ForceStop);
  // A run does not outlive the component's disabling, and enabling it again does not resume it.
  ForceStop();
}

void DotDamageReceiver::SetImposeEffect(float duration, float damagePerSecond) {
  if (!damagedEntity) return Dev::Logger::LogError("Impose effect not initialized, but called" + Name());
  if (!CanSetImposeEffect() || isEffectImposed || !object.IsActive()) return;
  PlayFX();
  isEffectImposed = true;  // before the first tick, which may be the entity's end and so the run's
  LaunchDotTimer(duration, damagePerSecond);
  // If the run ended while StartRoutine was still at work, damageRoutine did not hold the new
  // routine yet, so a Stop from in there missed it. The cleared flag shows this, and the routine
  // is stopped here.
  if (!isEffectImposed) damageRoutine.Stop();
}

void DotDamageReceiver::LaunchDotTimer(float duration, float damagePerSecond) {
  auto hurt = [this](float damage) { damagedEntity->OnHitOutside(damage); };
  damageRoutine =
      StartRoutine(Suffer(duration, damagePerSecond, HarmPace::OfTheGame, hurt, [this] { OnDotTimerOver(); }));
}

void DotDamageReceiver::ForceStop() {
  damageRoutine.Stop();
  DisableEffect();
}

void DotDamageReceiver::DisableEffect() {
  isEffectImposed = false;
  DestroyFX();
}

void DotDamageReceiver::PlayFX() {
  if (damageFx) damageFxInstance = damageFx->Builder().WithPosition(transform.Position()).GetOrCreate();
}

void DotDamageReceiver::DestroyFX() {
  if (damageFxInstance) ObjectPools::Return(damageFxInstance);
  // DisableEffect may come twice, on destruction and then on disabling; emptied, the instance is
  // returned only once.
  damageFxInstance = nullptr;
}

bool FireDotDamageReceiver::CanSetImposeEffect() const {
  Ref<IHasMaterial> made = Get<IHasMaterial>();
  // An object that names no material can burn.
  return !made || (made->Material() != WeaponPartMaterial::Metal && made->Material() != WeaponPartMaterial::Stone);
}
