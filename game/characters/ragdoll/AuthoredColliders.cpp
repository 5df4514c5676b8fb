/*
 * Remembers which colliders of a limb were enabled when it was constructed, so that Disable can be
 * undone exactly.
 */
#include "game/characters/ragdoll/AuthoredColliders.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Character {

AuthoredColliders::AuthoredColliders(const SceneObject& limb) {
  // Has to run before any Disable. A collider that is off at this moment stays off after Restore.
  for (const Ref<Collider>& collider : limb.GetAll<Collider>()) colliders.emplace_back(collider, collider->Enabled());
}

void AuthoredColliders::Disable() const {
  for (const auto& [collider, wasEnabled] : colliders)
    if (collider) collider->SetEnabled(false);
}

void AuthoredColliders::Restore() const {
  for (const auto& [collider, wasEnabled] : colliders)
    if (collider) collider->SetEnabled(wasEnabled);
}

}  // namespace Logic::Character
