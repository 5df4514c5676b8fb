#pragma once
#include "runtime/object/Type.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Projectile {

// What throws projectiles back.
// Least form: only the attempt.
class IProjectileRepeller {
 public:
  virtual ~IProjectileRepeller() = default;
  virtual bool IsRepellingAllowed() const { return true; }
  virtual bool TryRepel(BaseProjectile& projectile) = 0;
};
INTERFACE(IProjectileRepeller)

}  // namespace Logic::Projectile
