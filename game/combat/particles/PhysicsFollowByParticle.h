#pragma once
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

// Drags the body of its object along with the first particle of a system, so that a collider travels with that.
class PhysicsFollowByParticle : public Component {
 public:
  Ref<ParticleSystem> targetSystem;
  FIELDS(PhysicsFollowByParticle, Component, targetSystem)

  void OnLateFrame() override {
    if (targetSystem->Particles().empty()) return;
    const ParticleSystem::Particle& first = targetSystem->Particles().front();
    Vector2 place = targetSystem->inWorld ? first.place : targetSystem->transform.ToWorld(first.place);
    transform.SetPosition(place);
    transform.SetAngle(first.angle);
  }
};
