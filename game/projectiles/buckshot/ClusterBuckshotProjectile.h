#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

class PelletProjectile;

// A shell full of pellets. It bursts on what it touches, or far enough from the player's crew, and fires each pellet
// along that one's own axis.
class ClusterBuckshotProjectile : public BaseProjectile {
 public:
  std::vector<Ref<PelletProjectile>> pelletProjectiles;
  Ref<Collider> triggerCollider;  // of the blast
  Ref<SceneObject> cover;
  float buckshotShootForceMultipler = 150;
  float delayShootBackshot = 0.5f;  // until the distance counts
  float minDistanceToPlayer = 8;    // it bursts 10 beyond this
  FIELDS(ClusterBuckshotProjectile, BaseProjectile, pelletProjectiles, triggerCollider, cover,
         buckshotShootForceMultipler, delayShootBackshot, minDistanceToPlayer)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void DetonateBomb();

  void OnFrame() override { CheckDistanceToPlayer(); }
  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 protected:
  void ScaleMotion(float factor) override;
  virtual void CheckRaycastHit() {}  // its trigger finds what it meets
  virtual Routine DelayShootBackshot();

  bool isDetonated = false;

 private:
  void ShootBuckshot();
  void CheckDistanceToPlayer();

  Ref<PointEffector> pointEffector;
  bool isBackshotShoot = false, isTimeDelaySuccessful = false;
};

}  // namespace Logic::Projectile
