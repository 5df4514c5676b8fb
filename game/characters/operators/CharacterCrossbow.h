#pragma once
#include "game/characters/operators/SteadyOperator.h"

namespace Logic::Character {

// Loads a crossbow. His clips tell it when he lays an arrow in, and when he fills its box.
class CharacterCrossbow : public SteadyOperator {
  FIELDS(CharacterCrossbow, SteadyOperator)

 public:
  Event<CharacterBase&> OnSetArrowEvent, OnSetArrowBoxEvent;

  void SetArrow() { OnSetArrowEvent(*this); }
  void SetArrowBox() { OnSetArrowBoxEvent(*this); }
  OPERATIONS(SteadyOperator, SetArrow, SetArrowBox)
};

}  // namespace Logic::Character
