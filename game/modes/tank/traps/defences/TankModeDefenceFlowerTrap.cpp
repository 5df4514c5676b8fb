#include "game/modes/tank/traps/PlayerTankDeathTrigger.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "game/modes/tank/traps/defences/TankModeDefenceTrap.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Search.h"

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

void TankModeDefenceFlowerTrap::OnCreated() {
  TankModeDefenceTrap::OnCreated();
  animator = parts.at(1)->Get<Animator>();
  animator->SetEnabled(true);
  Spit(false);
}

void TankModeDefenceFlowerTrap::OnTriggerEnter(Collider& other) {
  if (!animator->Enabled() && PlayerTankDeathTrigger::IsPlayerTank(other)) Activate();
}

void TankModeDefenceFlowerTrap::OnTriggerExit(Collider& other) {
  if (PlayerTankDeathTrigger::IsPlayerTank(other) && --amountTriggeredParts < 1) Deactivate();
}

void TankModeDefenceFlowerTrap::Activate() {
  amountTriggeredParts++;
  Spit(true);
  for (const auto& follower : dependencies) follower->Activate();
}

void TankModeDefenceFlowerTrap::Deactivate() {
  Spit(false);
  amountTriggeredParts = 0;
  for (const auto& follower : dependencies) follower->Deactivate();
}

void TankModeDefenceFlowerTrap::Spit(bool on) {
  if (attackParticle) attackParticle->emitting = on;
}

void TankModeDefenceFlowerTrap::OnTrapDestroyed() {
  if (isDestroyed) return;
  TankModeDefenceTrap::OnTrapDestroyed();
  for (const auto& follower : dependencies) follower->OnTrapDestroyed();
}

void TankModeFlowerWaker::OnTriggerEnter(Collider& other) {
  if (PlayerTankDeathTrigger::IsPlayerTank(other)) doze->SetEnabled(false);
}
