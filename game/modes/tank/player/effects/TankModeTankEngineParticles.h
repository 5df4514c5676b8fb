/*
 * Holds the curves, the systems they are applied to and the flag that blocks updates after the
 * game has ended.
 */
#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"

class ParticleSystem;
class TankModeTankMover;

// The exhaust: it grows as the tank gathers speed.
class TankModeTankEngineParticles : public Component {
 public:
  Ref<ParticleSystem> particles;
  Curve emissionRateByAcceleration, startSpeedByAcceleration;
  FIELDS(TankModeTankEngineParticles, Component, particles, emissionRateByAcceleration, startSpeedByAcceleration)

  void EnableParticles();
  void DisableParticles();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnGameEnded(bool isWon);
  // Lifts the block but starts nothing: the systems stopped by OnGameEnded play again only after
  // EnableParticles.
  void OnLevelContinued() { isGameEnded = false; }

  Ref<TankModeTankMover> mover;  // none in the garage
  std::vector<Ref<ParticleSystem>> allParticles;
  bool isGameEnded = false;
};
