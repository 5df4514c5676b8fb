/*
 * Looks up the colliders at the projectile's position in each physics step and passes each object
 * on to the base detector once. The list of known ids is emptied by Initialize and ResetData, so a
 * reused projectile starts afresh.
 */
#include "game/combat/contacts/kinds/RaycastProjectileContactsDetector.h"

#include "game/combat/contacts/ContactSource.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void RaycastProjectileContactsDetector::Initialize(BaseProjectile& projectile) {
  detectedObjectsId.clear();
  ProjectileContactsDetector::Initialize(projectile);
}

void RaycastProjectileContactsDetector::ResetData() {
  ProjectileContactsDetector::ResetData();
  detectedObjectsId.clear();
}

int RaycastProjectileContactsDetector::GetLayers() const {
  if (!relatedProjectile) return 0;
  // An AI shot looks for the player's layers and any other shot for the enemy's; both include the
  // default layer.
  return relatedProjectile->Side() == GameSide::AI
             ? Layers::Mask({"Default", "PlayerWeaponLayer", "PlayerProjectileLayer"})
             : Layers::Mask({"Default", "EnemyWeaponLayer", "EnemyProjectileLayer"});
}

void RaycastProjectileContactsDetector::OnPhysicsStep() {
  if (!relatedProjectile) return;
  Vector2 back = relatedProjectile->GetBody()->Velocity().Normalized() * -3;
  // An earlier hit in this loop may switch the projectile off, and the remaining colliders must
  // then be left alone.
  for (const Ref<Collider>& collider :
       relatedProjectile->GetRaycastAllHitColliders(transform.Position(), back, 0, GetLayers()))
    if (collider && object.IsActive()) OnColliderDetected(ContactSource::HitTrigger, *collider, -1);
}

void RaycastProjectileContactsDetector::OnColliderDetected(ContactSource source, Collider& collider, float distance) {
  // One list serves all sources, so an object already touched is passed over when a splash reports
  // it later.
  if (std::ranges::count(detectedObjectsId, collider.object.Id())) return;
  ProjectileContactsDetector::OnColliderDetected(source, collider, distance);
  detectedObjectsId.push_back(collider.object.Id());
}

}  // namespace Logic::Projectile
