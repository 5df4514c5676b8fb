/*
 * Passes particle hits on as an event, and gives access to the particle system itself.
 */
#pragma once
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Event.h"

// Tells code elsewhere what its object's particles hit.
class ParticleCollisionHandler : public Component {
 public:
  FIELDS(ParticleCollisionHandler, Component)

  Event<SceneObject&> Collided;

  Ref<ParticleSystem> Particles() {
    // Looked up on first demand; while none is found, each call looks again.
    if (!particles) particles = Get<ParticleSystem>();
    return particles;
  }

  void OnParticleHit(SceneObject& other) override { Collided(other); }

 private:
  Ref<ParticleSystem> particles;
};
