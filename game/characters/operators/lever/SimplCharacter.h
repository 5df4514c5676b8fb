#pragma once
#include "game/characters/operators/lever/OperatorAsPart.h"

namespace Logic::Character {

// Throws for a module with his own hands.
class SimplCharacter : public OperatorAsPart {
  FIELDS(SimplCharacter, OperatorAsPart)

 public:
  void InitCharacter(Weapon::WeaponGeneric& weapon) override {
    OperatorAsPart::InitCharacter(weapon);
    rigidbody2D = Get<::Body>();
  }
  void Freeze(float duration) override { SetFrozen(duration, true); }
  void Unfreeze() override { SetUnfrozen(); }
};

}  // namespace Logic::Character
