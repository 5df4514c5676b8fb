/*
 * Declares the burning stone for code that needs to hold or create one. Its reactions to weapons
 * and characters go through BreakIfLaunched, so a stone still waiting to be fired does not break
 * on its own crew.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

namespace Logic::Projectile {

// The name is enough here, since the class just holds a Ref to it.
class ProjectileDebris;

// A burning stone. It bursts at its first hit into embers, which carry its fire further.
class FireStoneProjectile : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  Ref<ParticleEmitControl> emitControl;
  FIELDS(FireStoneProjectile, BaseProjectile, debris, emitControl)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 1; }
  void ProjectileCatapultReaction(WeaponPart&) override { BreakIfLaunched(); }
  void ProjectileCharacterReaction(Character::CharacterPart&) override { BreakIfLaunched(); }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void SetFrozen(float frozenTime) override;

  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void BreakIfLaunched();
  // Safe to call repeatedly: isDestroyed lets one call through per life, and Burst does the
  // visible work later.
  void DestroyProjectile();
  void Burst();
  void HandFireToDebris();

  OwnTrail flames;
  // Has to be cleared at each spawn, as the same object flies again.
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
