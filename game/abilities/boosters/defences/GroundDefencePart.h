#pragma once
#include "game/abilities/boosters/defences/GroundDefenceBase.h"

namespace Logic::Part {

// One collider of a ground defence. Its object has the tag "GroundDefence".
// Least form: it hands hits on to its defence; frost and acid are still abstract.
class GroundDefencePart : public Component {
  FIELDS(GroundDefencePart, Component)

 public:
  Ref<Defence::GroundDefenceBase> defence;

  virtual void SetFrozen(float duration) = 0;
  virtual void SetAcid(float duration, float damage) = 0;
  void DefenceHit(float force) { defence->DefenceHitted(force); }
};

}  // namespace Logic::Part
