#pragma once
#include "runtime/object/Component.h"

namespace Logic::Towers::Weapon {

// What an ally on the tower throws and catches again.
// Least form: its name, what boosters scale, and that lightning has pushed it off.
class AllyProjectile : public Component {
  FIELDS(AllyProjectile, Component)

 public:
  float DamageMultiplier = 1;
  bool isProjectilePushOff = false;

  virtual void OnProjectileRepel() { isProjectilePushOff = true; }
};

}  // namespace Logic::Towers::Weapon
