/*
 * Latches a flag when a projectile, or a broken piece of one, touches this object by trigger or
 * contact; nothing here clears it.
 */
#include "game/combat/part/SpearPart.h"

#include "game/core/Tags.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

void SpearPart::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Projectile) || other.object.HasTag(Tags::DestroyedProjectilePart))
    isCollisionWithProjectile = true;
}

void SpearPart::OnContactEnter(const Contact& contact) {
  if (contact.object && contact.object->HasTag(Tags::DestroyedProjectilePart)) isCollisionWithProjectile = true;
}
