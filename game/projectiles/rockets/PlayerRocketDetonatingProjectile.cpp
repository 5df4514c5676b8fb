/*
 * Ties an optional effect component to the explosion of the rocket. The effect is looked up and
 * initialized once in the pool, reset at each spawn, and set off at most once a flight, just
 * before the base explosion. Without the component the other steps run the same.
 */
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/projectiles/common/Habits.h"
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
  // Blasts from its own side don't set it off, so rockets fired together don't chain.
  if (projectile.Side() != Side()) Explode();
}

void PlayerRocketDetonatingProjectile::Explode() {
  Detonate();
  PlayerRocketProjectile::Explode();
}

void PlayerRocketDetonatingProjectile::Detonate() {
  // The order matters: while IsCanDetonate is false the flag isn't touched, so a later Explode can
  // still set the effect off. After a success any further call stops here.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  if (detonationEffect) detonationEffect->Detonate();
  // The return is delayed, which leaves the effect blastSeconds to play out.
  ReturnToPool(blastSeconds);
}

void PlayerRocketDetonatingProjectile::ReturnToPool() {
  PlayerRocketProjectile::ReturnToPool();
  isDetonated = false;
}

}  // namespace Logic::Projectile
