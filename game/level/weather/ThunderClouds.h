/*
 * Switches all the cloud emitters of a storm on or off together, skipping empty entries.
 * ThunderWorldEvent turns them on when a storm begins and off once its last ball is gone.
 */
#pragma once
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Global::WorldEvents::Thunder {

// The clouds that gather for a thunderstorm.
class ThunderClouds : public Component {
 public:
  std::vector<Ref<ParticleSystem>> cloudsEmitters;
  FIELDS(ThunderClouds, Component, cloudsEmitters)

  void SetSmokeEmissionState(bool on) {
    for (const Ref<ParticleSystem>& emitter : cloudsEmitters)
      if (emitter) emitter->emitting = on;
  }
  void ActivateClouds() { SetSmokeEmissionState(true); }
  void DeactivateClouds() { SetSmokeEmissionState(false); }
  void FillParticleArray() { cloudsEmitters = GetAllBelow<ParticleSystem>(Inactive::Include); }
};

}  // namespace Logic::Global::WorldEvents::Thunder
