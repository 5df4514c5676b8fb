/*
 * Casts a ray along the projectile's velocity in each physics step and reports what lies ahead,
 * passing each object on to the base detector once per kind of contact. ResetData forgets the
 * objects of the last flight.
 */
#include "game/combat/contacts/kinds/FramePredictionRaycastProjectileContactsDetector.h"

#include "game/combat/contacts/ContactSource.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void FramePredictionRaycastProjectileContactsDetector::ResetData() {
  ProjectileContactsDetector::ResetData();
  detectedObjectsId.clear();
  detectedObjectsIdSplash.clear();
}

void FramePredictionRaycastProjectileContactsDetector::OnPhysicsStep() {
  if (!relatedProjectile) return;
  Vector2 velocity = relatedProjectile->GetBody()->Velocity();
  // With a step of 0.02, 2 frames and a speed of 50, the ray is 2 units long.
  float length = Time::step * static_cast<float>(predictionFrames) * velocity.Length();
  for (const RayHit& hit : Physics::RayAll(GetRaycastOrigin(), velocity, length, {.layers = CurentLayerMask()}))
    if (hit.collider && object.IsActive()) OnColliderDetected(ContactSource::HitTrigger, *hit.collider, hit.distance);
}

void FramePredictionRaycastProjectileContactsDetector::OnColliderDetected(ContactSource source, Collider& collider,
                                                                          float distance) {
  // The id is noted before the base handles the contact, so the same contact raised again during
  // that handling is dropped.
  std::vector<int>& known = source == ContactSource::Splash ? detectedObjectsIdSplash : detectedObjectsId;
  if (std::ranges::count(known, collider.object.Id())) return;
  known.push_back(collider.object.Id());
  ProjectileContactsDetector::OnColliderDetected(source, collider, distance);
}

}  // namespace Logic::Projectile
