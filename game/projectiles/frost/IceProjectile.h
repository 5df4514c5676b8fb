/*
 * Declares a projectile whose reactions to triggers, splashes and other projectiles share one
 * private way to shatter, guarded by a flag that spawning clears.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A brittle shot, drawn flying to the left, that shatters on the first thing it touches.
class IceProjectile : public BaseProjectile {
 public:
  EffectManager::EffectsType collisionEffectType = EffectManager::EffectsType::IceProjectileExplosion;
  float damageMultiplier = 1;
  FIELDS(IceProjectile, BaseProjectile, collisionEffectType, damageMultiplier)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& other) override;
  float GetProjectileDefaultDamage() override {
    // Scales the base value: a base damage of 20 with a multiplier of 1.5 gives 30.
    return BaseProjectile::GetProjectileDefaultDamage() * damageMultiplier;
  }
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void SetFrozen(float frozenTime) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void DestroyProjectile();

  // Stays true from shattering until the next spawn, so it covers the delayed return to the pool.
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
