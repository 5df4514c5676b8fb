/*
 * Pairs each object's part with its joint, and finds the outermost wheel once, keeping the answer.
 */
#include "game/enemies/framework/ground/UnitSuspension.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon {

void UnitSuspension::SetWheels(const std::vector<Ref<SceneObject>>& objects) {
  wheels.clear();
  for (const Ref<SceneObject>& object : objects)
    wheels.push_back({object->Get<WeaponPart>(), object->Get<WheelJoint>()});
}

Wheel UnitSuspension::Outermost(std::optional<Wheel>& known, float direction) {
  if (wheels.empty()) return {};
  if (!known)
    known = std::ranges::max(wheels, {}, [direction](const Wheel& wheel) {
      // Direction -1 makes the smallest x the greatest: -2 and 3 become 2 and -3. Wheels without a
      // part rank last.
      return wheel.part ? wheel.part->transform.LocalPosition().x * direction : std::numeric_limits<float>::lowest();
    });
  return *known;
}

}  // namespace Logic::Weapon
