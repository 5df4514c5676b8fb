#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon::Covers {

// What all modules know of a cover, a part that a hinge's motor swings from one limit to the other. A broken one is
// never in the way.

constexpr float motorTorque = 20000;
constexpr JointMotor holdingMotor{0, 50000};  // while it is frozen

inline bool IsFree(const WeaponPart& cover) { return !cover.IsFrozen() || cover.IsDestroyed(); }

inline bool IsAtRest(const WeaponPart& cover, const HingeJoint& joint) {
  return cover.IsDestroyed() || joint.AtLimit() != LimitState::Free;
}

inline void PlayOpeningSound(const std::string& name) {
  if (name.size() >= 2) SoundsManager::PlaySound(name);
}

}  // namespace Logic::Weapon::UniversalWeapon::Covers
