/*
 * Holds on to one listed part from the moment it touches the trigger until it leaves, and reports
 * contact while that part is not destroyed.
 */
#include "game/enemies/bosses/train/TrainBossFrontDetector.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

bool TrainBossFrontDetector::PartCollisionDetected() const { return collisionWith && !collisionWith->IsDestroyed(); }

void TrainBossFrontDetector::OnTriggerEnter(Collider& other) {
  Ref<WeaponPart> part = other.Get<WeaponPart>();
  // A part still standing is not replaced by a second one; a destroyed one may be.
  if (!PartCollisionDetected() && std::ranges::count(partsToDetect, part) > 0) collisionWith = part;
}

void TrainBossFrontDetector::OnTriggerExit(Collider& other) {
  if (other.Get<WeaponPart>() == collisionWith) collisionWith = nullptr;
}

}  // namespace Logic::Weapon
