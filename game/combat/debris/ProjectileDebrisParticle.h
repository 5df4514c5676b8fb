#pragma once
#include "game/combat/debris/DebrisParticle.h"

namespace Logic::Projectile {

// One crumb of a broken projectile.
class ProjectileDebrisParticle : public DebrisParticle {
  FIELDS(ProjectileDebrisParticle, DebrisParticle)

 public:
  void InitParticle();
  void ActivateParticle(Vector2 velocity, bool fasterDestroy);
};

}  // namespace Logic::Projectile
