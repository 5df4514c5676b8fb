#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// Flies tail first out of its launcher's aim, and goes off at its first contact with a big blast.
class RocketProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  Ref<CircleCollider> triggerCollider;  // the area that the blast pushes in; its effector stands beside it
  Ref<SceneObject> launchedEffect;
  FIELDS(RocketProjectile, BaseProjectile, explosionEffect, triggerCollider, launchedEffect)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;  // the other way
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void DetonateProjectile() override { DetonateBomb(); }
  virtual void DetonateBomb();
  bool IsDetonated() const { return isDetonated; }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  bool IsOwnWeaponPart(const SceneObject& met) const;

  Ref<SceneObject> childPointEffector;  // its first child: a second push
  Ref<PointEffector> pointEffector;
  bool isDetonated = false;

 private:
  void Disarm();
};

}  // namespace Logic::Projectile
