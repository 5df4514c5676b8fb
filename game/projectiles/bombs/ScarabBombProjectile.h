#pragma once
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Weapon {
class EnemyGroundScarab;
}

namespace Logic::Projectile {

// The heavy ball that a scarab rolls along the ground. No touch sets it off: its detector does, or damage, or its
// scarab.
class ScarabBombProjectile : public BombProjectile, public IProjectileWithHealth {
 public:
  float maxHealth = 2000;
  FIELDS(ScarabBombProjectile, BombProjectile, maxHealth)

  Ref<Weapon::EnemyGroundScarab> relatedScarab;
  bool IsTeleportedByPortal = false;
  float healthMultiplier = 1;  // counts from the next spawn on

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileProjectileReaction(SceneObject&) override {}
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void SelectForTeleport(SceneObject& initiator) override;
  void DetonateBomb() override;
  void TakeDamage(float damage) override;
  float GetHealth() const override { return health; }

  void OnContactEnter(const Contact&) override {}
  void OnTriggerEnter(Collider&) override {}

 private:
  float health = 0;
};

}  // namespace Logic::Projectile
