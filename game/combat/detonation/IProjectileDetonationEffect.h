#pragma once
#include "runtime/object/Type.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Projectile::Effects {

// Stands beside a projectile and adds something to its detonation.
class IProjectileDetonationEffect {
 public:
  virtual ~IProjectileDetonationEffect() = default;
  virtual void Initialize(BaseProjectile& projectile) = 0;  // once
  virtual void Detonate() = 0;
  virtual void ResetEffect() = 0;  // before every flight
};
INTERFACE(IProjectileDetonationEffect)

}  // namespace Logic::Projectile::Effects
