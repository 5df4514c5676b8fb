#pragma once
#include "runtime/object/Component.h"

namespace Logic::Projectile {

// Marks a projectile that flies beside the main one of a shot, until it is back in its pool.
class AdditionalProjectile : public Component {
  FIELDS(AdditionalProjectile, Component)
};

}  // namespace Logic::Projectile
