#include "game/projectiles/bombs/AcidBombProjectile.h"

namespace Logic::Projectile {

std::string AcidBombProjectile::ExplosionSound() const { return "Mummy_Acid"; }

}  // namespace Logic::Projectile
