/*
 * A pooled projectile that deals 0 direct damage and takes its size, blast radius, force and
 * damage multiplier as parameters; it derives straight from BaseProjectile, so changes to
 * BombProjectile's contact and explosion code don't reach it.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// What aircraft drop. Each drop may give it another size and blast.
class BombForPlaneProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<CircleCollider> triggerCollider;  // the area that the blast pushes in
  FIELDS(BombForPlaneProjectile, BaseProjectile, triggerCollider)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SetProjectilesParams(float projectileSize, float radiusExplosion, float forceMultiplier,
                            float damageMultiplier) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  // The using-declaration above keeps the base's other ReturnToPool overloads callable, since
  // declaring this one would hide them.
  void ReturnToPool() override;
  void DetonateProjectile() override;

  void OnContactEnter(const Contact& contact) override;

 private:
  void Disarm();

  Ref<PointEffector> pointEffector;
  bool isDetonated = false;
};

}  // namespace Logic::Projectile
