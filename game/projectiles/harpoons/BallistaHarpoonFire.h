/*
 * Declares the burning bolt, whose three overrides wrap the launch and the hits of TrailedHarpoon
 * with sound, an effect and an achievement count.
 */
#pragma once
#include "game/projectiles/harpoons/TrailedHarpoon.h"

namespace Logic::Projectile {

// A burning bolt.
class BallistaHarpoonFire : public TrailedHarpoon {
  FIELDS(BallistaHarpoonFire, TrailedHarpoon)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) override;
};

}  // namespace Logic::Projectile
