#pragma once
#include "runtime/object/SceneObject.h"

class WeaponPart;
class WheelJoint;

namespace Logic::Weapon {

// A wheel and the joint that drives it; either may be missing.
struct Wheel {
  Ref<WeaponPart> part;
  Ref<WheelJoint> joint;
  RECORD(part, joint)
};

// The wheels of a unit.
class UnitSuspension {
 public:
  std::vector<Wheel> wheels;
  RECORD(wheels)

  void SetWheels(const std::vector<Ref<SceneObject>>& objects);
  // The leftmost and the rightmost, as they stood when first asked for; without wheels, an empty one.
  Wheel FrontWheel() { return Outermost(frontWheel, -1); }
  Wheel RearWheel() { return Outermost(rearWheel, 1); }

 private:
  Wheel Outermost(std::optional<Wheel>& known, float direction);

  std::optional<Wheel> frontWheel, rearWheel;
};

}  // namespace Logic::Weapon
