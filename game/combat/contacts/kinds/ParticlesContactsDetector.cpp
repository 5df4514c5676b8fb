/*
 * Turns particle collisions into ordinary contacts of the base detector.
 */
#include "game/combat/contacts/kinds/ParticlesContactsDetector.h"

#include "game/combat/contacts/ContactSource.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/Collider.h"

void ParticlesContactsDetector::OnCreated() { particles = Get<ParticleSystem>(); }

void ParticlesContactsDetector::OnParticleHit(SceneObject& other) {
  const auto collisionEvents = particles->HitsOn(other);
  for (const auto& hit : collisionEvents)
    if (hit.collider) OnColliderDetected(ContactSource::HitCollision, *hit.collider, -1);
  // A second pass, so that no contact is reported as lost before all hits of this call have been
  // detected.
  for (const auto& hit : collisionEvents)
    if (hit.collider) OnObjectContactLost(ContactSource::HitCollision, *hit.collider);
}
