#pragma once
#include "runtime/object/SceneObject.h"

class PlayerWeaponController;

namespace Logic::Towers {

class TowerPart;

// What the player's weapon stands on. It is built of blocks, and falls with the first critical one: then the weapon is
// lost too.
class Tower : public Component {
 public:
  std::vector<Ref<TowerPart>> partsTower;  // all below it, unless content names them
  FIELDS(Tower, Component, partsTower)

  virtual void InitializeTower(PlayerWeaponController& playerWeapon, bool isRespawn);
  // The full damage within the effective radius, and ever less beyond it.
  void RadiusDamage(Vector2 point, float maxDamage, float effectiveRadius, float maxDistance, bool isPenetrateShield);
  void DestroyAllParts();
  bool HasShield() const { return false; }  // Least form: no skill gives it one yet.
  bool IsDestroyed() const { return isDestroyed; }

 private:
  Ref<PlayerWeaponController> playerWeapon;
  bool isDestroyed = false;
};

}  // namespace Logic::Towers
