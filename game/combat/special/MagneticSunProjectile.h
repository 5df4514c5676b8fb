/*
 * Declares a projectile that also serves as its own detonation effect, so the effect's Initialize
 * and ResetEffect have nothing to prepare or clear. A full freeze sends it back to the pool after
 * passing a short 0.05 instead of detonating it.
 */
#pragma once
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/projectiles/energy/MagneticProjectile.h"

// A magnetic ball that nothing stops or turns: it goes off at a touch, and is its own detonation effect.
class MagneticSunProjectile : public Logic::Projectile::MagneticProjectile,
                              public Logic::Projectile::Effects::IProjectileDetonationEffect {
 public:
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::TeslaExplosion;
  FIELDS(MagneticSunProjectile, Logic::Projectile::MagneticProjectile, explosionEffect)

  void Initialize(BaseProjectile&) override {}
  void Detonate() override;
  void ResetEffect() override {}

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using MagneticProjectile::ReturnToPool;
  // Without the using declaration above, this override would hide the base overload that
  // ReturnToPool(0.05f) calls.
  void ReturnToPool() override;
  void ProjectileFrozenFullShieldReaction() override { ReturnToPool(0.05f); }

  void OnTriggerEnter(Collider& other) override;

 private:
  bool IsSetOffBy(const SceneObject& other) const;
};
