#pragma once
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// Least form: hears of its unit's spawn, and keeps the animations of its template.
class BundleLoadedAnimation : public Component {
  FIELDS(BundleLoadedAnimation, Component)

 public:
  void LoadAnimations(Logic::Weapon::WeaponGeneric& /*relatedWeapon*/) {}
};
