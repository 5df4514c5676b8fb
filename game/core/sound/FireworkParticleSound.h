#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;

// Gives its object's particles a voice: one sound when some appear, another when some vanish.
class FireworkParticleSound : public Component {
 public:
  PlaySoundSettings explosiveSound, shootSound;
  FIELDS(FireworkParticleSound, Component, explosiveSound, shootSound)

  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<ParticleSystem> parentParticleSystem;
  size_t currentNumberOfParticles = 0;
};
