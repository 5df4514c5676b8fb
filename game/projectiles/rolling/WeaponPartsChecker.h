#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A trigger that tells of each weapon part that enters it.
class WeaponPartsChecker : public Component {
  FIELDS(WeaponPartsChecker, Component)

 public:
  Event<WeaponPart&> TriggerEntered;

  void OnTriggerEnter(Collider& other) override {
    if (Ref<WeaponPart> part = other.Get<WeaponPart>()) TriggerEntered(*part);
  }
};

}  // namespace Logic::Projectile
