#pragma once
#include "game/projectiles/bombs/MagicBallProjectile.h"

namespace Logic::Projectile {

// A magic ball that a portal can take over: from then on it flies as it is thrown.
class BigFireballProjectile : public MagicBallProjectile {
  FIELDS(BigFireballProjectile, MagicBallProjectile)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using MagicBallProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SelectForTeleport(SceneObject& initiator) override;

 private:
  bool isCanFly = true;
};

}  // namespace Logic::Projectile
