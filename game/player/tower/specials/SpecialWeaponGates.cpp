#include "game/player/tower/specials/SpecialWeaponGates.h"

#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/weapons/TowerGunnery.h"

namespace Logic::Towers {

void SpecialWeaponGates::ResetGatesState() {
  IsOpen = false;
  if (!mainPart) return;
  gateJoint = mainPart->Get<HingeJoint>();
  openMotor = closeMotor = gateJoint->motor;
  openMotor.speed = -250;
  closeMotor.speed = 250;
}

void SpecialWeaponGates::OpenGate() {
  IsOpen = true;
  if (!gateJoint) return;
  Gunnery::LetPassDefences(mainPart->object);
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
