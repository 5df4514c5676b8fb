/*
 * Moves with its target each frame when FollowTarget is set, and takes its duration from the
 * particle system that OnCreated fetches.
 */
#include "game/abilities/armour/PaladinReviveEffect.h"

#include "runtime/graphics/renderers/ParticleSystem.h"

void PaladinReviveEffect::OnCreated() { mainParticle = Get<ParticleSystem>(); }

float PaladinReviveEffect::Duration() const { return mainParticle->duration; }

Vector3 PaladinReviveEffect::WavePosition() const { return wavePosition->Position(); }

void PaladinReviveEffect::OnFrame() {
  if (FollowTarget) transform.SetPosition(FollowTarget());
}
