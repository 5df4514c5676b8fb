#include "game/projectiles/rockets/PlayerRocketDetonatingProjectile.h"

#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void PlayerRocketDetonatingProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  PlayerRocketProjectile::InitProjectileInPool(projectileControll);
  detonationEffect = Get<Effects::IProjectileDetonationEffect>();
  if (detonationEffect) detonationEffect->Initialize(*this);
}

void PlayerRocketDetonatingProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                                 float scaleFactor) {
  PlayerRocketProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  if (detonationEffect) detonationEffect->ResetEffect();
}

void PlayerRocketDetonatingProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) Explode();
}

void PlayerRocketDetonatingProjectile::Explode() {
  Detonate();
  PlayerRocketProjectile::Explode();
}

void PlayerRocketDetonatingProjectile::Detonate() {
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  if (detonationEffect) detonationEffect->Detonate();
  ReturnToPool(blastSeconds);
}

void PlayerRocketDetonatingProjectile::ReturnToPool() {
  PlayerRocketProjectile::ReturnToPool();
  isDetonated = false;
}

}  // namespace Logic::Projectile
