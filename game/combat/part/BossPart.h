#pragma once
#include "game/combat/part/WeaponPart.h"

// A piece of a stage of the five-stage boss. The pieces of a stage share one health.
// Least form: what a heavy shell asks of it, still abstract.
class BossPart : public WeaponPart {
  FIELDS(BossPart, WeaponPart)

 public:
  virtual float StageHP() const = 0;
};
