#include "game/characters/CharacterPart.h"

#include "game/core/Tags.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Character {

void CharacterPart::InitPart(CharacterBase& character) {
  characterController = character;
  rigidbody = Get<::Body>();
  initialPosition = transform.LocalPosition();
  initialAngles = transform.LocalAngles();
}

void CharacterPart::ResetPart() {
  rigidbody->Stop();
  rigidbody->SetKind(BodyKind::Kinematic);
  // The animator turns limbs, but would leave them where they fell.
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalAngles(initialAngles);
  SetPhysicsSimulation(isHead || isBody || keepPhysicsSimulation);
}

void CharacterPart::SetPhysicsSimulation(bool on) {
  rigidbody->SetSimulated(on);
  for (const Ref<Collider>& collider : GetAll<Collider>()) collider->SetEnabled(on);
}

void CharacterPart::ActivateRagdoll() {
  SetPhysicsSimulation(true);
  rigidbody->SetKind(BodyKind::Dynamic);
  rigidbody->SetGravityScale(3.5f);
  rigidbody->SetMass(0.75f);
}

void CharacterPart::CharacterHitOutside(float hitForce, DamageType damageType,
                                        Ref<Projectile::BaseProjectile> projectile, bool isPenetration,
                                        bool isShieldPartPenetrate, IDamageSource* source) {
  if (hitForce > 1)
    characterController->CharacterHit(hitForce, projectile, damageType, false, isPenetration, false,
                                      isShieldPartPenetrate, source);
}

void CharacterPart::DebrisReact(float hitForce) {
  if (hitForce > 1) characterController->CharacterHit(hitForce * 0.5f);
}

void CharacterPart::OnContactEnter(const Contact& contact) {
  if (!characterController || characterController->IsKilled() || !contact.object) return;
  const SceneObject& other = *contact.object;
  if (other.HasTag(Tags::DestroyedCatapultPart) || other.HasTag(Tags::DestroyedProjectilePart))
    DebrisReact(contact.relativeVelocity.Length());
}

}  // namespace Logic::Character
