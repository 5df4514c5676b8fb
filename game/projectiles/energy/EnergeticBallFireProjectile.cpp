/*
 * Adds a fire zone to the energetic ball and ties it to the ball's life in the pool. The zone is
 * bound to the ball once, sized at each spawn, lit by the shot and put out by the return. Each
 * override runs the base step first, so flight, hits and detonation stay as the base has them.
 */
#include "game/combat/trails/ProjectileFireZone.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/energy/EnergeticBallProjectile.h"

namespace Logic::Projectile {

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

void EnergeticBallFireProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  EnergeticBallProjectile::InitProjectileInPool(projectileControll);
  // The zone gets its owner here, ahead of the calls that size and light it.
  fireZone->InitializeFireZone(this);
}

void EnergeticBallFireProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                            float scaleFactor) {
  EnergeticBallProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // The radius is handed over again at each spawn, so a changed fireRadius takes effect from the
  // next one.
  fireZone->SetupFireZone(fireRadius);
}

void EnergeticBallFireProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  EnergeticBallProjectile::Shoot(shootVelocity, isSpent);
  // Lit at the shot and not at the spawn, so a ball still waiting in its launcher burns nothing.
  fireZone->ActivateFireZone();
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
}

void EnergeticBallFireProjectile::ReturnToPool() {
  EnergeticBallProjectile::ReturnToPool();
  fireZone->DeactivateFireZone();
}

}  // namespace Logic::Projectile
