#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// Beside a part: where its weight lies while it is whole.
class WeaponPartCenterOfMass : public Component {
 public:
  Vector2 centerOfMass, originCenterOfMass;
  FIELDS(WeaponPartCenterOfMass, Component, centerOfMass, originCenterOfMass)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnPartBroken(Ref<WeaponPart> broken);

  Ref<WeaponPart> part;
};
