/*
 * Lets a stacked piece drop when its support breaks, then welds it to another. OnFrame notices the
 * break and turns the collider into a trigger, so that OnTriggerEnter can find the next piece and
 * point the welds at it. A reset of the part undoes all this through ReturnToStack.
 */
#include "game/enemies/units/pieces/FixedJointAttached.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"

void FixedJointAttached::OnCreated() {
  savedLayer = object.Layer();
  // Kept apart, since each new weld overwrites currentAttachedObject.
  firstSupport = currentAttachedObject;
  if (Ref<WeaponPart> part = Get<WeaponPart>()) part->Resetted.Add(this, &FixedJointAttached::ReturnToStack);
}

// For its unit's next life.
void FixedJointAttached::ReturnToStack(Ref<WeaponPart>) {
  if (!firstSupport) return;
  for (const Ref<FixedJoint>& weld : GetAll<FixedJoint>()) weld->SetConnectedBody(firstSupport->GetRigidbody());
  Get<Collider>()->SetTrigger(false);
  isAttached = true;
  currentAttachedObject = firstSupport;
  object.SetLayer(savedLayer);
}

void FixedJointAttached::OnFrame() {
  // Clearing isAttached below makes this run once per break.
  if (!isAttached || !currentAttachedObject || !currentAttachedObject->IsDestroyed()) return;
  Get<Collider>()->SetTrigger(true);
  object.SetLayer(Layers::Number("Default"));
  isAttached = false;
}

void FixedJointAttached::OnTriggerEnter(Collider& other) {
  // The support is tested again because this call may come before OnFrame has seen the break.
  bool isHeld = isAttached && currentAttachedObject && !currentAttachedObject->IsDestroyed();
  if (isHeld || isStatic || other.object.Tag() != "CatapultPart" || !other.Get<FixedJointAttached>()) return;
  for (const Ref<FixedJoint>& weld : GetAll<FixedJoint>()) weld->SetConnectedBody(other.Get<Body>());
  EffectManager::PlayCameraShakeEffect(1, 100, 100);
  EffectManager::PlayEffect(EffectManager::EffectsType::HorizontalDestroyedDust, transform.Position(), 2.0f);
  Get<Collider>()->SetTrigger(false);
  isAttached = true;
  currentAttachedObject = other.Get<WeaponPart>();
  object.SetLayer(savedLayer);
}
