#pragma once
#include "runtime/object/Component.h"

class WeaponPart;

// Cracks and holes over a weapon's part: a picture below the part's object, shown while the part is badly damaged.
class PartCracks : public Component {
 public:
  float shownBelow = 0.7f;  // a share of the part's health
  FIELDS(PartCracks, Component, shownBelow)

  void OnEnabled() override;
  void OnFrame() override;

 private:
  Ref<WeaponPart> part;
  float wholeHealth = 0;
};
