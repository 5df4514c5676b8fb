#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// The player's rocket.
// Least form: the force of its engine; its base is to be BertaSteel.
class PlayerRocketProjectile : public BaseProjectile {
 public:
  float forcePerTick = 3000;
  FIELDS(PlayerRocketProjectile, BaseProjectile, forcePerTick)
};

}  // namespace Logic::Projectile
