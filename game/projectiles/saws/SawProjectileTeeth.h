#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// The cutting edge of a saw. Its object has the tag "SawTeeth".
// Least form: it knows its saw.
class SawProjectileTeeth : public Component {
  FIELDS(SawProjectileTeeth, Component)

 public:
  Ref<BaseProjectile> relatedProjectile;
  Ref<BaseProjectile> GetBaseProjectile(SceneObject& /*partToHit*/) { return relatedProjectile; }
};

}  // namespace Logic::Projectile
