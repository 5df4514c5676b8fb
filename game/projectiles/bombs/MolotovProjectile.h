#pragma once
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A bottle of burning oil. The fire that it leaves burns as hot and as long as its own.
class MolotovProjectile : public BombProjectile {
  FIELDS(MolotovProjectile, BombProjectile)

 public:
  void DetonateBomb() override;
};

}  // namespace Logic::Projectile
