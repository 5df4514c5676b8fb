#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A rocket that finds its own way to the player.
// Least form: it is told whether it is to miss.
class SelfDirectedRocketProjectile : public BaseProjectile {
  FIELDS(SelfDirectedRocketProjectile, BaseProjectile)

 public:
  bool isStupid = false;
};

}  // namespace Logic::Projectile
