#pragma once
#include "game/modes/tank/traps/defences/TankModeDefenceTrap.h"

class Animator;
class ParticleSystem;

// A flower that spits while the tank is near. The flowers that depend on it spit with it, and die with it.
class TankModeDefenceFlowerTrap : public TankModeDefenceTrap {
 public:
  Ref<ParticleSystem> attackParticle;
  std::vector<Ref<TankModeDefenceFlowerTrap>> dependencies;  // never in a circle
  FIELDS(TankModeDefenceFlowerTrap, TankModeDefenceTrap, attackParticle, dependencies)

  void Activate();
  void Deactivate();
  void OnTrapDestroyed() override;

  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  void Spit(bool on);

  Ref<Animator> animator;  // while it runs, the flower dozes
  int amountTriggeredParts = 0;
};

// A trigger ahead of a flower, with a body of its own: the tank that enters it ends the flower's doze.
class TankModeFlowerWaker : public Component {
 public:
  Ref<Animator> doze;
  FIELDS(TankModeFlowerWaker, Component, doze)

  void OnTriggerEnter(Collider& other) override;
};
