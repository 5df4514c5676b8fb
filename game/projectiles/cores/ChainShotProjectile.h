#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"

namespace Logic::Projectile {

// Two balls on a chain.
// Least form: it knows its links.
class ChainShotProjectile : public BaseProjectile {
 public:
  std::vector<Ref<ChainPartProjectile>> chainParts;
  FIELDS(ChainShotProjectile, BaseProjectile, chainParts)
};

}  // namespace Logic::Projectile
