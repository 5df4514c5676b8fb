#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/Body.h"

// Beside a part: bodies that it has held back, and that get another drag when it breaks.
class ResetRigidbodyOnWeaponPartDestroyed : public Component {
 public:
  std::vector<Ref<Body>> bodiesToReset;
  float linearDrag = 0;
  FIELDS(ResetRigidbodyOnWeaponPartDestroyed, Component, bodiesToReset, linearDrag)

  void OnCreated() override {
    Get<WeaponPart>()->BrokenBase.Add(this, &ResetRigidbodyOnWeaponPartDestroyed::OnPartBroken);
  }

 private:
  void OnPartBroken(Ref<WeaponPart>) {
    for (const Ref<Body>& body : bodiesToReset)
      if (body) body->SetDrag(linearDrag);
  }
};
