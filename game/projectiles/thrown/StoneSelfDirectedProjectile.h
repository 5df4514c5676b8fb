#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

class ProjectileDebris;

// A stone that picks the nearest standing enemy, marks it, and steers itself there for a few seconds.
class StoneSelfDirectedProjectile : public BaseProjectile {
 public:
  float speed = 45.1f;
  Ref<ProjectileDebris> debris;
  Ref<SceneObject> aim;  // the mark over the target
  FIELDS(StoneSelfDirectedProjectile, BaseProjectile, speed, debris, aim)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 130; }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  Vector2 CheckEnemy() const;  // zero when there is none
  void DestroyProjectile();

  void OnPhysicsStep() override;
  void OnLateFrame() override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 private:
  void BeginHoming();
  void EndHoming();
  bool IsHoming() const { return isShoot && !isResetSelfDirectedEffect; }

  Vector2 target;
  Ref<PointEffector> pointEffector;
  bool isDestroyed = false;
  bool isShoot = false;
  bool isResetSelfDirectedEffect = false;  // a shield has turned it away
  Tween destroyingAimTween, activateAimTween;
};

}  // namespace Logic::Projectile
