#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"
#include "runtime/math/Vector.h"

namespace Logic::Shield {

// Least form: the size that it has while it is up; still abstract.
class CircleShield : public ShieldBase {
 public:
  Vector3 activeScale{1, 1, 1};
  FIELDS(CircleShield, ShieldBase, activeScale)
};

}  // namespace Logic::Shield
