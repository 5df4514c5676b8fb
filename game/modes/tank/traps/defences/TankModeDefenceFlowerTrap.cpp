#include "game/modes/tank/traps/defences/TankModeDefenceFlowerTrap.h"

#include "game/modes/tank/traps/PlayerTankDeathTrigger.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Search.h"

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
