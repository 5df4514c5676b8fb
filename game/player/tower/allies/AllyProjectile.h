#pragma once
#include "runtime/object/Component.h"

namespace Logic::Towers::Weapon {

// What an ally on the tower throws and catches again.
// Least form: only its name, and what boosters scale.
class AllyProjectile : public Component {
  FIELDS(AllyProjectile, Component)

 public:
  float DamageMultiplier = 1;
};

}  // namespace Logic::Towers::Weapon
