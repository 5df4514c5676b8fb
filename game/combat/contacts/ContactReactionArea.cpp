/*
 * Applies the effects on this object to whatever touches it, once on entry and then repeatedly
 * while it stays, if repeatRate is above 0. Collisions and triggers both go through Enter and
 * Leave, which keep detectedObjects; Repeat runs over that list on a timer. Each detection passes
 * through OnColliderDetected, where the hooks before and after enclose the effects.
 */
#include "game/combat/contacts/ContactReactionArea.h"

#include "game/combat/contacts/ContactSource.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

void ContactReactionArea::OnCreated() {
  Effects();
  // Without a body, or with a static one, the area becomes a trigger that things pass through.
  // Colliders on other bodies keep their setting.
  for (const Ref<Collider>& collider : GetAll<Collider>())
    if (!collider->GetBody() || collider->GetBody()->Kind() == BodyKind::Static) collider->SetTrigger(true);
}

const std::vector<Ref<EffectContactsReaction>>& ContactReactionArea::Effects() {
  // The effects are gathered and prepared once; later calls return the same list, even if it is
  // empty.
  if (imposeEffects) return *imposeEffects;
  imposeEffects = GetAll<Effect>();
  for (const Ref<Effect>& effect : *imposeEffects) {
    effect->SetOwner(owner);
    effect->Initialize(object);
    effect->ResetVariables();
  }
  return *imposeEffects;
}

void ContactReactionArea::OnContactEnter(const Contact& contact) {
  if (contact.other) Enter(ContactSource::HitCollision, *contact.other);
}

void ContactReactionArea::OnTriggerEnter(Collider& other) {
  if (!other.UsedByEffector()) Enter(ContactSource::HitTrigger, other);
}

void ContactReactionArea::Enter(ContactSource source, Collider& collider) {
  OnColliderDetected(source, collider, -1);
  // What enters while the rate is 0 is not listed, so raising the rate later does not repeat the
  // effects on it.
  if (repeatRate > 0) detectedObjects.push_back(collider);
}

void ContactReactionArea::OnContactExit(const Contact& contact) { Leave(contact.other); }

void ContactReactionArea::OnTriggerExit(Collider& other) { Leave(other); }

// The entry is only emptied: an effect may make a thing leave in the middle of a repetition.
void ContactReactionArea::Leave(Ref<Collider> collider) {
  auto entry = std::ranges::find(detectedObjects, collider);
  if (entry != detectedObjects.end()) *entry = nullptr;
}

void ContactReactionArea::OnColliderDetected(ContactSource source, Collider& collider, float distance) {
  PreOnObjectDetected(collider);
  ContactsDetector::OnColliderDetected(source, collider, distance);
  Tell(&Effect::OnObjectDetected, collider);
  PostOnObjectDetected(collider);
}

void ContactReactionArea::SetRepeatRate(float value) {
  float before = std::exchange(repeatRate, value);
  // Only crossing zero starts or stops the timer. A change from 0.5 to 0.2 leaves the running one
  // untouched.
  if ((before > 0) != (value > 0)) StartRepeating();
}

void ContactReactionArea::StartRepeating() {
  slowUpdate.Stop();
  if (repeatRate <= 0) return;
  // The first repetition waits a full interval, because the entry itself has already applied the
  // effects.
  slowUpdate = InvokeDelayedRepeatingScaled(this, repeatRate, repeatRate, &PauseStack::GetSlowmoInverceScaler,
                                            [this] { Repeat(); });
}

void ContactReactionArea::Repeat() {
  // Clears the entries emptied since the last round. The check inside the loop is for those
  // emptied during this one.
  detectedObjects.remove_if([](const Ref<Collider>& collider) { return !collider; });
  for (const Ref<Collider>& collider : detectedObjects)
    if (collider) OnColliderDetected(ContactSource::HitTrigger, *collider, -1);
}
