#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace AutomaticWeapons {

// Holds the next shot of a sub-weapon.
class IProjectileLoader {
 public:
  using Shot = Ref<Logic::Projectile::BaseProjectile>;

  virtual ~IProjectileLoader() = default;
  virtual Vector2 ProjectilePosition() const = 0;
  virtual Shot CachedResult() const = 0;
  virtual Shot LoadProjectile() = 0;
};

}  // namespace AutomaticWeapons
