#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

// One of the small balls that a shell carries below itself and scatters when it bursts.
class PelletProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  FIELDS(PelletProjectile, BaseProjectile, damageMultiplier)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void ResetTransform(GameSide side);  // hidden in its place in the shell
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void RegisterWeapon(const SceneObject& met);

  Ref<PointEffector> pointEffector;
  bool isHitInWeapon = false;
  Vector3 initialScale, initialPosition;
  Quaternion initialRotation;
};

}  // namespace Logic::Projectile
