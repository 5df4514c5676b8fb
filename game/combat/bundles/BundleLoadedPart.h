#pragma once
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// Least form: hears of its unit's spawn, and keeps the sprite of its template.
class BundleLoadedPart : public Component {
  FIELDS(BundleLoadedPart, Component)

 public:
  void SetPartSprite(Logic::Weapon::WeaponGeneric& /*relatedWeapon*/) {}
};
