#pragma once
#include "game/combat/contacts/kinds/CommonContactsDetector.h"

class ParticleSystem;

// Takes whatever the particles of its object hit as touched, and as let go at once.
class ParticlesContactsDetector : public CommonContactsDetector {
  FIELDS(ParticlesContactsDetector, CommonContactsDetector)

 public:
  void OnCreated() override;
  void OnParticleHit(SceneObject& other) override;

 private:
  Ref<ParticleSystem> particles;
};
