#pragma once
#include "game/characters/operators/lever/OperatorAsPart.h"

namespace Logic::Character {

// An archer whom a bow module poses. The frost that reaches him as a part shows no ice.
class SimpleArcherCharacter : public OperatorAsPart {
  FIELDS(SimpleArcherCharacter, OperatorAsPart)

 public:
  void ResetCharacter() override {
    OperatorAsPart::ResetCharacter();
    rigidbody2D = GetBelow<::Body>(Inactive::Include);
  }
  void Freeze(float /*duration*/) override { SetIsFrozen(true); }
  void Unfreeze() override { SetIsFrozen(false); }
};

}  // namespace Logic::Character
