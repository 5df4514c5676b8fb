/*
 * Declares the common base of charges that end their flight by detonating. Both collision hooks,
 * for projectiles and for other objects, lead to DetonateBomb by default, so a subclass that
 * overrides them decides what sets the charge off. OnDetonated is an empty hook where a subclass
 * adds its own effect to the burst.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// The frost charge. It does no harm by its blow: it bursts once, and its imposed effect freezes what is near.
class FrozenProjectile : public BaseProjectile {
 public:
  Ref<CircleCollider> triggerCollider;
  Ref<ParticleEmitControl> emitControl;  // its trail
  FIELDS(FrozenProjectile, BaseProjectile, triggerCollider, emitControl)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  // The using line above keeps the base's other overloads callable, which this override would
  // otherwise hide.
  void ReturnToPool() override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  // Left empty, so a freeze imposed by another projectile, as the vortex does to shots it meets,
  // changes nothing here.
  void SetFrozen(float /*frozenTime*/) override {}

  // Open to subclasses that filter their collisions, such as the iceball, and still need a way to
  // burst.
  virtual void DetonateProjectile() { DetonateBomb(); }
  virtual void HitInProjectile(Ref<BaseProjectile> projectile, bool isReactionWithProjectile);
  bool IsDetonated() const { return isDetonated; }
  // Units and stickmen stay frozen equally long.
  void OverrideFrozenCatapultTime(float newTime);
  void OverrideFrozenCharacterTime(float newTime) { OverrideFrozenCatapultTime(newTime); }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  virtual void OnDetonated() {}
  virtual void CollisionWithProjectile(BaseProjectile& /*projectile*/) { DetonateBomb(); }
  virtual void CollisionWithOtherObjects(SceneObject& /*other*/) { DetonateBomb(); }

  bool isDetonated = false;

 private:
  void DetonateBomb();

  Ref<PointEffector> pointEffector;
  OwnTrail trail;
};

}  // namespace Logic::Projectile
