/*
 * Joins a bomb to a guided flight and to health that can be shot away. The launcher reaches the
 * path through FlyByPointsController(), while the arrival comes back through the private
 * OnArrived. The reactions to nearby blasts and to leaving the screen are empty, so neither ends
 * the flight.
 */
#pragma once
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/rockets/GuidedFlight.h"
#include "game/projectiles/rockets/IHomingMissile.h"

namespace Logic::Projectile {

// A slow, huge rocket that has to be shot down before it arrives.
class NuclearRocketProjectile : public BombProjectile, public IProjectileWithHealth, public IHomingMissile {
 public:
  float maxHealth = 500;
  float healthMultiplier = 1;
  FIELDS(NuclearRocketProjectile, BombProjectile, maxHealth, healthMultiplier)

  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void DetonateBomb() override;

  void TakeDamage(float damage) override;
  float GetHealth() const override { return health; }
  Ref<TrajectoryByPointsFly> FlyByPointsController() const override { return flight.flyByPointsController; }

  void OnContactEnter(const Contact& contact) override;
  // Paired with StopListening in OnDisabled, so that a disabled rocket isn't left listening.
  void OnEnabled() override { flight.Listen(); }
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  void CheckOutOfScreen() override {}

 private:
  void OnArrived();

  GuidedFlight flight;
  // Filled anew at each spawn, and only lowered by TakeDamage in between.
  float health = 0;
};

}  // namespace Logic::Projectile
