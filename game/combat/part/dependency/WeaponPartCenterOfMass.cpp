/*
 * Gives the body of a part one centre of mass on enabling and another when the part breaks. It
 * listens to the break only between OnEnabled and OnDisabled.
 */
#include "game/combat/part/WeaponPart.h"
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"

// Beside a part: where its weight lies while it is whole.
class WeaponPartCenterOfMass : public Component {
 public:
  // Both are set as fields; the origin is not read from the body, so it must hold the value wanted
  // after the break.
  Vector2 centerOfMass, originCenterOfMass;
  FIELDS(WeaponPartCenterOfMass, Component, centerOfMass, originCenterOfMass)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnPartBroken(Ref<WeaponPart> broken);

  Ref<WeaponPart> part;
};

void WeaponPartCenterOfMass::OnEnabled() {
  part = Get<WeaponPart>();
  part->BrokenBase.Add(this, &WeaponPartCenterOfMass::OnPartBroken);
  if (Ref<Body> body = part->GetRigidbody()) body->SetCenterOfMass(centerOfMass);
}

// Only stops listening: the body keeps the centre it has. The part is empty if this was never
// enabled.
void WeaponPartCenterOfMass::OnDisabled() {
  if (part) part->BrokenBase.Remove(this, &WeaponPartCenterOfMass::OnPartBroken);
}

void WeaponPartCenterOfMass::OnPartBroken(Ref<WeaponPart> broken) {
  if (Ref<Body> body = broken->GetRigidbody()) body->SetCenterOfMass(originCenterOfMass);
}
