#pragma once
#include "runtime/object/Component.h"

class ParticleSystem;
class TankModeTankModule_Tracks;

// The dust of the tracks, for as long as they touch the ground.
class TankModeTankMovingParticles : public Component {
 public:
  Ref<ParticleSystem> particles;
  FIELDS(TankModeTankMovingParticles, Component, particles)

  void Initialize();
  void EnableParticles();
  void OnFrame() override;

 private:
  Ref<TankModeTankModule_Tracks> tracks;
  std::vector<Ref<ParticleSystem>> allParticles;
  bool cachedTracksState = false;
};
