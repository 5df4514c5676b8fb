#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A bomb with fins, which always points along its flight.
class MortarRocketProjectile : public BombProjectile {
  FIELDS(MortarRocketProjectile, BombProjectile)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
};

void MortarRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  followTrajectory = true;
  BombProjectile::Shoot(shootVelocity, isSpent);
}

}  // namespace Logic::Projectile
