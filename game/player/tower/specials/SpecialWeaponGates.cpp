#include "game/player/tower/specials/SpecialWeaponGates.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers {

void SpecialWeaponGates::ResetGatesState() {
  IsOpen = false;
  if (!mainPart) return;
  gateJoint = mainPart->Get<HingeJoint>();
  openMotor = closeMotor = gateJoint->motor;
  openMotor.speed = -250;
  closeMotor.speed = 250;
}

// It swings past the player's own defences, the first of which stands right before it.
void SpecialWeaponGates::OpenGate() {
  IsOpen = true;
  if (!gateJoint) return;
  for (const auto& defence : InfoGameplayController::instance->spawnedGroundDefences)
    for (const Ref<Collider>& obstacle : defence->GetAllBelow<Collider>(Inactive::Include))
      mainPart->Get<Collider>()->Ignore(*obstacle);
  gateJoint->motor = openMotor;
  SoundsManager::PlaySound("SpecialWeapon_GateOpen");
}

void SpecialWeaponGates::CloseGate() {
  IsOpen = false;
  if (!gateJoint) return;
  gateJoint->motor = closeMotor;
  if (CheckGateOpened()) SoundsManager::PlaySound("SpecialWeapon_GateOpen");
}

bool SpecialWeaponGates::CheckGateOpened() const {
  return !gateJoint || mainPart->IsDestroyed || gateJoint->AtLimit() == LimitState::Lower;
}

bool SpecialWeaponGates::DamageCanBypassGates() const {
  return CheckGateOpened() || std::ranges::any_of(gateParts, [](const auto& part) { return part->IsDestroyed; });
}

}  // namespace Logic::Towers
