#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Additional {

// Flies over the level and gives a reward to whoever shoots it.
// Least form: what a hit calls.
class BaseBonus : public Component {
  FIELDS(BaseBonus, Component)

 public:
  bool isDestroyed = false;

  virtual void CustomDestroy() { Destroy(Ref<SceneObject>(object)); }
  virtual void OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) = 0;
};

}  // namespace Logic::Additional
