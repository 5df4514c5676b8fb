#include "game/combat/part/SpearPart.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

void SpearPart::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag("Projectile") || other.object.HasTag("DestroyedProjectilePart")) isCollisionWithProjectile = true;
}

void SpearPart::OnContactEnter(const Contact& contact) {
  if (contact.object && contact.object->HasTag("DestroyedProjectilePart")) isCollisionWithProjectile = true;
}
