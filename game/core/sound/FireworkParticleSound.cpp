/*
 * Compares the number of particles with that of the frame before and plays one sound for a drop or
 * another for a rise. Only the difference counts: from 5 to 2 gives a single explosiveSound, and
 * one gone while one appears gives none.
 */
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

// Gives its object's particles a voice: one sound when some appear, another when some vanish.
class FireworkParticleSound : public Component {
 public:
  PlaySoundSettings explosiveSound, shootSound;
  FIELDS(FireworkParticleSound, Component, explosiveSound, shootSound)

  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<ParticleSystem> parentParticleSystem;
  // Starting from 0, particles that are there on the first frame count as a rise.
  size_t currentNumberOfParticles = 0;
};

void FireworkParticleSound::OnStart() {
  parentParticleSystem = Get<ParticleSystem>();
  if (!parentParticleSystem) Dev::Logger::LogError("Missing ParticleSystem!", object);
}

void FireworkParticleSound::OnFrame() {
  if (!parentParticleSystem) return;
  size_t count = parentParticleSystem->Particles().size();
  if (count < currentNumberOfParticles) SoundsManager::PlaySound(explosiveSound);
  if (count > currentNumberOfParticles) SoundsManager::PlaySound(shootSound);
  // Must follow both comparisons, which need the old number.
  currentNumberOfParticles = count;
}
