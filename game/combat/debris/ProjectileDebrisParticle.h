#pragma once
#include "game/combat/debris/DebrisParticle.h"

namespace Logic::Projectile {

// One crumb of a broken projectile.
class ProjectileDebrisParticle : public DebrisParticle {
 public:
  bool isThisStoneRain = false;  // it never hurts
  FIELDS(ProjectileDebrisParticle, DebrisParticle, isThisStoneRain)

  bool markedForDestruction = false;

  void InitParticle();
  void ActivateParticle(Vector2 velocity, bool fasterDestroy);
  void DebrisRopel();  // knocked away by something that spins
  void ForceDeactivate() override;

  void OnDisabled() override;
};

}  // namespace Logic::Projectile
