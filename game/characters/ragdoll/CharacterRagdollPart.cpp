/*
 * Switches one limb between resting, simulated and falling. The first Init records its colliders
 * and its place in the hierarchy, and Restore plays those values back.
 */
#include "game/characters/ragdoll/CharacterRagdollPart.h"

#include "runtime/physics/Body.h"

namespace Logic::Character::Ragdoll {

// A second call must not take the colliders that it has switched off for the template's.
void CharacterRagdollPart::Init() {
  // An empty body marks the first call. Later calls just make the limb kinematic again.
  bool isFirst = !body;
  body = Get<Body>();
  body->SetKind(BodyKind::Kinematic);
  if (!isFirst) return;
  colliders = AuthoredColliders(object);
  cache.CacheValue(object.ActiveSelf(), [this](bool active) { object.SetActive(active); });
  // Read after the change above, so Restore returns to Kinematic and not to the template's kind.
  // Stop takes away the speed left from a fall.
  cache.CacheValue(body->Kind(), [this](BodyKind kind) {
    body->Stop();
    body->SetKind(kind);
  });
  // The local values below are relative to this parent.
  cache.CacheValue(transform.Parent(), [this](Ref<Transform> parent) { transform.SetParent(parent); });
  cache.CacheValue(transform.LocalPosition(), [this](Vector3 place) { transform.SetLocalPosition(place); });
  cache.CacheValue(transform.LocalAngles(), [this](Vector3 angles) { transform.SetLocalAngles(angles); });
  cache.CacheValue(transform.LocalScale(), [this](Vector3 scale) { transform.SetLocalScale(scale); });
}

void CharacterRagdollPart::ActivatePhysics() {
  colliders.Restore();
  body->SetSimulated(true);
}

void CharacterRagdollPart::DeactivatePhysics() {
  body->SetSimulated(false);
  colliders.Disable();
}

void CharacterRagdollPart::ActivateRagdoll() {
  ActivatePhysics();
  body->SetKind(BodyKind::Dynamic);
}

}  // namespace Logic::Character::Ragdoll
