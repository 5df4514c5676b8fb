/*
 * Declares the guided bomb. BombProjectile supplies the charge and the pooling, and the overrides
 * add to each stage what the flight member needs, while IHomingMissile lets others reach the
 * steering.
 */
#pragma once
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/rockets/GuidedFlight.h"
#include "game/projectiles/rockets/IHomingMissile.h"

class ParticleSystem;

namespace Logic::Projectile {

// A bomb with an engine, which loops about before it finds one of the player's crew.
class HomingMissileProjectile : public BombProjectile, public IHomingMissile {
 public:
  Ref<ParticleSystem> particles;  // the exhaust
  FIELDS(HomingMissileProjectile, BombProjectile, particles)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void DetonateBomb() override;
  Ref<TrajectoryByPointsFly> FlyByPointsController() const override { return flight.flyByPointsController; }

  // Pairs with the StopListening in OnDisabled, so the target mark answers only while the missile
  // is enabled.
  void OnEnabled() override { flight.Listen(); }
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  // Held by value, so its launcher and mark are kept from one launch to the next.
  GuidedFlight flight;
};

}  // namespace Logic::Projectile
