#pragma once
#include "runtime/object/Component.h"

namespace Logic::Towers::Weapon {

// What an ally on the tower throws and catches again.
// Least form: only its name.
class AllyProjectile : public Component {
  FIELDS(AllyProjectile, Component)
};

}  // namespace Logic::Towers::Weapon
