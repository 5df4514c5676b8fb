/*
 * Offers a base for cores that explode, with the blast fixed in DetonateBomb and the trail left
 * open to change. InstantiateTrailEffect and UnscrewChildEffect form a pair: a class that replaces
 * the borrowed trail must override both, so that what the one attaches the other lets go.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/BorrowedTrail.h"

class PointEffector;

namespace Logic::Projectile {

// A core full of powder. It explodes on the first solid thing, and hurts by its blast alone.
class SteelExplodeProjectile : public BaseProjectile {
 public:
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::ExplosionSteel;
  FIELDS(SteelExplodeProjectile, BaseProjectile, explosionEffect)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void SetFrozen(float frozenTime) override;
  void DetonateBomb();
  virtual void UnscrewChildEffect() { shootEffect.Release(); }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void ScaleMotion(float factor) override;
  virtual void InstantiateTrailEffect();

  Ref<PointEffector> pointEffector;
  BorrowedTrail shootEffect;
  // While it is up, contacts and further calls to DetonateBomb do nothing; derived classes can
  // rely on that when they add triggers of their own.
  bool isDetonated = false;
};

}  // namespace Logic::Projectile
