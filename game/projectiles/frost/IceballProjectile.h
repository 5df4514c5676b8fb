#pragma once
#include "game/projectiles/frost/SnowballProjectile.h"

namespace Logic::Projectile {

// A snowball too hard to be shot to bits, but by a scarab.
class IceballProjectile : public SnowballProjectile {
  FIELDS(IceballProjectile, SnowballProjectile)

 protected:
  void CollisionWithProjectile(BaseProjectile& projectile) override;
  void CollisionWithOtherObjects(SceneObject& other) override;
};

}  // namespace Logic::Projectile
