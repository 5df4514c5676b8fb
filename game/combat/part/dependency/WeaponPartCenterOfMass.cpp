#include "game/combat/part/dependency/WeaponPartCenterOfMass.h"

#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/Body.h"

void WeaponPartCenterOfMass::OnEnabled() {
  part = Get<WeaponPart>();
  part->BrokenBase.Add(this, &WeaponPartCenterOfMass::OnPartBroken);
  if (Ref<Body> body = part->GetRigidbody()) body->SetCenterOfMass(centerOfMass);
}

void WeaponPartCenterOfMass::OnDisabled() {
  if (part) part->BrokenBase.Remove(this, &WeaponPartCenterOfMass::OnPartBroken);
}

void WeaponPartCenterOfMass::OnPartBroken(Ref<WeaponPart> broken) {
  if (Ref<Body> body = broken->GetRigidbody()) body->SetCenterOfMass(originCenterOfMass);
}
