#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/Component.h"

class ParticleSystem;

// Lets the rain be heard, and the wind drive it.
class RainController : public Component {
 public:
  PlaySoundSettings sound;
  std::vector<Ref<ParticleSystem>> particlesForChangeVelocity;
  FIELDS(RainController, Component, sound, particlesForChangeVelocity)

  void ForceChange(Vector2 force);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  std::vector<Vector2> calmVelocities;
};
