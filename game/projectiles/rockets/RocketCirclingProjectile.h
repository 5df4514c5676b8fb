#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// A weightless rocket that finds its own restless way across the screen, and goes off at the first thing it hits.
class RocketCirclingProjectile : public BaseProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;  // its flame
  Ref<CircleCollider> triggerCollider;   // the area that the blast pushes in; its effector stands beside it
  FIELDS(RocketCirclingProjectile, BaseProjectile, emitControl, triggerCollider)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float frozenTime) override;
  virtual void DetonateBomb();

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 private:
  void Fall();
  void Steer();
  float DrawJolt() const;
  void Disarm();

  Ref<SceneObject> childPointEffector;  // its first child: a second push
  Ref<PointEffector> pointEffector;
  OwnTrail flame;
  bool isDetonated = false;
};

}  // namespace Logic::Projectile
