#pragma once
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Towers {

// The door before a special weapon. It is open on its hinge's lower limit.
struct SpecialWeaponGates {
  Ref<TowerPart> mainPart;  // none: the slot has no gates
  std::vector<Ref<TowerPart>> gateParts;
  RECORD(mainPart, gateParts)

  void ResetGatesState();
  void OpenGate();
  void CloseGate();
  bool CheckGateOpened() const;
  bool DamageCanBypassGates() const;

  bool IsOpen = false;  // what it was last told

 private:
  Ref<HingeJoint> gateJoint;
  JointMotor openMotor, closeMotor;
};

}  // namespace Logic::Towers
