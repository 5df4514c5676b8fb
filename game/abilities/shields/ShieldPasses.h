#pragma once
#include "runtime/object/Component.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Shield {

// Who has paid for going through a shield. A shot touches with each of its colliders, and pays only once.
class ShieldPasses {
 public:
  // Spends one of the shot's passes, if it has one and has not paid yet.
  bool Admit(Projectile::BaseProjectile& projectile, int chargeCount);
  bool HasPaid(const Projectile::BaseProjectile& projectile) const;

 private:
  struct Flight {
    Ref<Projectile::BaseProjectile> projectile;
    int useId;
  };
  std::vector<Flight> paid;
};

}  // namespace Logic::Shield
