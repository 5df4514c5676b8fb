#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/props/ICollisionDetector.h"

class CircleCollider;
class ParticleEmitControl;
class PointEffector;

namespace Logic::Projectile {

// Swallows the enemy's shots on its way. Where it strikes it stays for a while, and draws in all that is loose.
class BlackHoleProjectile : public BaseProjectile, public ICollisionDetector {
 public:
  Ref<ParticleEmitControl> emitControl;
  // Each on a child, beside a ChildToParentCollision. The first is on the layer of its side's shots, which meets no
  // wreckage: the second finds that.
  Ref<CircleCollider> blackHoleDestroyTrigger, blackHoleDamageTrigger;
  FIELDS(BlackHoleProjectile, BaseProjectile, emitControl, blackHoleDestroyTrigger, blackHoleDamageTrigger)

  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void ChangeLaunchedSide(GameSide side) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void ScaleMotion(float factor) override;

 private:
  void SwallowNearShots();
  void Detonate();
  void SetOpen(bool open);

  Ref<PointEffector> blackHoleEffector;
  bool isDetonated = false;
};

}  // namespace Logic::Projectile
