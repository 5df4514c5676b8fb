#pragma once
#include "game/characters/operators/SteadyOperator.h"

namespace Logic::Character {

// A helmsman. He follows no aim, but flees from a lost weapon.
class SteerCharacter : public SteadyOperator {
  FIELDS(SteerCharacter, SteadyOperator)

 public:
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }
};

}  // namespace Logic::Character
