#pragma once
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

namespace Logic::Projectile {

// A rocket whose explosion also sets off the effect that stands beside it: frost, lightning or the like.
class PlayerRocketDetonatingProjectile : public PlayerRocketProjectile {
  FIELDS(PlayerRocketDetonatingProjectile, PlayerRocketProjectile)

 public:
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;

 protected:
  void Explode() override;

 private:
  void Detonate();

  bool isDetonated = false;
  Ref<Effects::IProjectileDetonationEffect> detonationEffect;
};

}  // namespace Logic::Projectile
