#pragma once
#include "game/abilities/boosters/defences/GroundDefenceBase.h"

namespace Logic::Part {

// One collider of a ground defence. Its object has the tag "GroundDefence".
// Least form: it hands hits on to its defence.
class GroundDefencePart : public Component {
  FIELDS(GroundDefencePart, Component)

 public:
  Ref<Defence::GroundDefenceBase> defence;

  void DefenceHit(float force) { defence->DefenceHitted(force); }
};

}  // namespace Logic::Part
