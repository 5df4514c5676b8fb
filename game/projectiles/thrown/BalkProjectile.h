#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"

namespace Logic::Projectile {

class ProjectileDebris;

// A wooden beam that flies end first. It hits hard, and can be shot to bits on its way.
class BalkProjectile : public BaseProjectile, public IProjectileWithHealth {
 public:
  float maxHealth = 2000;
  float BalkDamageMultiplier = 2;
  Ref<ProjectileDebris> debris;
  FIELDS(BalkProjectile, BaseProjectile, maxHealth, BalkDamageMultiplier, debris)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  float GetProjectileDefaultDamage() override;
  void SetFrozen(float frozenTime) override;
  void TakeDamage(float damage) override;
  float GetHealth() const override { return currentHealth; }
  void DestroyProjectile();

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  float currentHealth = 0;
  bool isSingleSoundPlay = true;  // its landing has been heard
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
