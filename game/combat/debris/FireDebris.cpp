#include "game/combat/debris/FireDebris.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"

void FireDebris::ActivateFirePart() {
  if (fireEffect) return;
  fireEffect = EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnParticle, transform.Position());
  fireEffect->transform.SetParent(transform);
}

void FireDebris::DeactivateFirePart() {
  PutOut();
  Destroy(Ref<Component>(this));
}

void FireDebris::PutOut() {
  if (fireEffect) ParticleEmitControl::LetDieDown(*std::exchange(fireEffect, nullptr));
}
