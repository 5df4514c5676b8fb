#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A flask of acid: a bomb that bursts with a hiss.
class AcidBombProjectile : public BombProjectile {
  FIELDS(AcidBombProjectile, BombProjectile)

 public:
  std::string ExplosionSound() const override;
};

std::string AcidBombProjectile::ExplosionSound() const { return "Mummy_Acid"; }

}  // namespace Logic::Projectile
