/*
 * Declares an energetic ball that carries a fire zone through spawn, shot and return, while the
 * base class keeps charge of hits and detonation. The using declaration keeps the base's other
 * ReturnToPool overloads visible, which the override would hide.
 */
#pragma once
#include "game/projectiles/energy/EnergeticBallProjectile.h"

namespace Logic::Projectile {
namespace Additional {
class ProjectileFireZone;
}

// An energetic ball that sets alight what it passes.
class EnergeticBallFireProjectile : public EnergeticBallProjectile {
 public:
  Ref<Additional::ProjectileFireZone> fireZone;
  float fireRadius = 5;
  FIELDS(EnergeticBallFireProjectile, EnergeticBallProjectile, fireZone, fireRadius)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using EnergeticBallProjectile::ReturnToPool;
  void ReturnToPool() override;
};

}  // namespace Logic::Projectile
