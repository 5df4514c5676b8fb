#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

class SceneObject;

namespace Logic::Projectile {

// A projectile that stays in what it hits.
class IStuckProjectile {
 public:
  virtual ~IStuckProjectile() = default;
  Event<> Stuck, Unstuck;
  virtual void ProjectileStuck(SceneObject& target) = 0;
  virtual void ProjectileUnstuck() = 0;
};
INTERFACE(IStuckProjectile)

}  // namespace Logic::Projectile
