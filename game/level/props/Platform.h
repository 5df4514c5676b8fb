#pragma once
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

// An island whose colliders change in a fight, and are set back for the next unit.
class Platform : public Component {
 public:
  std::vector<Ref<Collider>> collidersEnableForSpawn, collidersDisableForSpawn;
  FIELDS(Platform, Component, collidersEnableForSpawn, collidersDisableForSpawn)

  void SetColliders() {
    if (Ref<Body> body = Get<Body>()) body->SetSimulated(true);
    for (const Ref<Collider>& collider : collidersEnableForSpawn) collider->SetEnabled(true);
    for (const Ref<Collider>& collider : collidersDisableForSpawn) collider->SetEnabled(false);
  }
};

}  // namespace Logic::Additional
