#include "game/projectiles/energy/EnergeticBallFireProjectile.h"

#include "game/combat/trails/ProjectileFireZone.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void EnergeticBallFireProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  EnergeticBallProjectile::InitProjectileInPool(projectileControll);
  fireZone->InitializeFireZone(this);
}

void EnergeticBallFireProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                            float scaleFactor) {
  EnergeticBallProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  fireZone->SetupFireZone(fireRadius);
}

void EnergeticBallFireProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  EnergeticBallProjectile::Shoot(shootVelocity, isSpent);
  fireZone->ActivateFireZone();
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
}

void EnergeticBallFireProjectile::ReturnToPool() {
  EnergeticBallProjectile::ReturnToPool();
  fireZone->DeactivateFireZone();
}

}  // namespace Logic::Projectile
