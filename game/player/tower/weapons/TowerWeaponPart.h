#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Towers {

// One piece of a tower weapon. Its object has the tag "TowerWeapon".
// Least form: it hands hits on to its weapon; frost, fire and acid are still abstract.
class TowerWeaponPart : public Component {
 public:
  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  FIELDS(TowerWeaponPart, Component, partMaterial)

  Ref<TowerWeapon> parentWeapon;

  virtual void SetFrozen(float duration) = 0;
  virtual void SetFire(float duration, float damage) = 0;
  virtual void SetAcid(float duration, float damage) = 0;
  void HitOutside(float force, bool isPenetration, Ref<SceneObject> source) {
    if (parentWeapon) parentWeapon->WeaponHit(force, isPenetration, source);
  }
};

}  // namespace Logic::Towers
