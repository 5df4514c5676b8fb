/*
 * Passes what happens to one body part on to the soldier's E_hp, and lets explosions cut that part
 * loose from its hinge. The death comes at once, the tearing a moment later through InvokeDelayed.
 * hp is used unchecked, so it must be set.
 */
#include "game/characters/legacy/E_criticalPoint.h"

#include "game/core/Tags.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

static float TearingDelay() { return Random::Shared().Range(0.05f, 0.1f); }

void E_criticalPoint::TakeHit(Ref<Transform>, float, int, float damage) { hp->TakeDamage(transform, damage); }

void E_criticalPoint::TakeDMG() {
  hp->isDead = true;
  hp->PlayDead();
}

void E_criticalPoint::OnTriggerEnter(Collider& other) {
  if (hp->isDead || !other.object.HasTag(Tags::Projectile)) return;
  ActivateRagdoll();
  // The amount is speed times 100: a projectile at speed 3 gives 300, one without a body gives 0.
  // E_hp kills either way; the amount counts only for its headshot test.
  hp->TakeDamage(transform, other.GetBody() ? other.GetBody()->Velocity().Length() * 100 : 0);
}

void E_criticalPoint::ActivateRagdoll() {
  Ref<Body> rigidbody = Get<Body>();
  rigidbody->SetKind(BodyKind::Dynamic);
  rigidbody->SetGravityScale(3.5f);
  rigidbody->SetMass(2);
}

void E_criticalPoint::TakeExplosionDamage() {
  TakeExplosionDamageToArms();
  hp->TakeExplosionDamage();
}

void E_criticalPoint::TakeExplosionDamage2() {
  InvokeDelayed(this, TearingDelay(), [this] { TearBodyPart2(); });
  hp->TakeExplosionDamage();
}

void E_criticalPoint::TakeExplosionDamageToArms() {
  InvokeDelayed(this, TearingDelay(), [this] { TearBodyPart(); });
}

void E_criticalPoint::TearBodyPart() {
  if (Random::Shared().Value() > 0.5f) TearBodyPart2();
}

void E_criticalPoint::TearBodyPart2() {
  Ref<HingeJoint> hinge = Get<HingeJoint>();
  if (!hinge) return;
  hinge->SetEnabled(false);
  transform.SetParent(nullptr);
}
