#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/PlaySoundSettings.h"

class ParticleCollisionHandler;

// A swarm of sparks, each of which takes a shot with it. They appear one by one; how they fly, what they can touch and
// whether they outlive it is up to the particle systems below it.
class SuicideShieldParticles : public Component {
 public:
  int particlesCount = 12;
  float spawnDuration = 3;
  EffectManager::EffectsType hitEffect = EffectManager::EffectsType::None;
  PlaySoundSettings hitFxSound, spawnSfx;
  std::vector<Ref<ParticleCollisionHandler>> collisions;  // all below it, unless content names them
  FIELDS(SuicideShieldParticles, Component, particlesCount, spawnDuration, hitEffect, hitFxSound, spawnSfx, collisions)

  // These count until its first frame.
  int InitialParticlesCount() const { return particlesCount; }
  void SetInitialParticlesCount(int count) { particlesCount = ValidateParticlesCount(count); }
  float SpawnDuration() const { return spawnDuration; }
  void SetSpawnDuration(float seconds) { spawnDuration = seconds; }

  int ValidateParticlesCount(int count) const;  // at least one for each system
  int CurrentParticlesCount() const;

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 private:
  std::vector<Ref<ParticleCollisionHandler>> Existing() const;
  Routine SoundSpawns(int count, float interval);
  void OnCollided(SceneObject& other);
};
