/*
 * Declares a keg that does no direct damage: its harm comes from a splash and a push when it
 * detonates. Touches, splashes and outside callers of IDetonatingProjectile share one
 * DetonateProjectile, which a flag limits to once per spawn.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/sound/SoundName.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// A keg of powder. It explodes on everything but a shield.
class ExplosionBarrelProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<CircleCollider> triggerCollider;  // the area that the blast pushes in
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  SoundName bombFireSound = "Bombfire";
  // When false, projectiles can't set the keg off by touch or by splash, but other solid things
  // still can.
  bool isReactWithProjectile = true;
  FIELDS(ExplosionBarrelProjectile, BaseProjectile, triggerCollider, explosionEffect, bombFireSound,
         isReactWithProjectile)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void DetonateProjectile() override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 protected:
  void ScaleMotion(float factor) override;

 private:
  bool IsSetOffBy(const SceneObject& projectile) const;

  // Found by InitProjectileInPool instead of being listed in FIELDS, so it is null until then.
  Ref<PointEffector> pointEffector;
  bool isDetonated = false;
};

}  // namespace Logic::Projectile
