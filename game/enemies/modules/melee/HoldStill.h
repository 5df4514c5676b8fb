#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

// A spinning part stands while its operator dances.
inline void HoldStill(WeaponPart& part, bool still) {
  part.SetIsFrozen(still);
  BodyLocks locks = part.GetRigidbody()->Locks();
  locks.rotation = still;
  part.GetRigidbody()->SetLocks(locks);
  if (Ref<Animator> animator = part.Get<Animator>()) animator->SetEnabled(!still);
}

}  // namespace Logic::Weapon::UniversalWeapon
