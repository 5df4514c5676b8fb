/*
 * Declares an iron shot that adds a damage factor, a trail and a push to the base projectile's
 * cycle of pooling, loading, shooting and returning. These stages call the base first, except
 * ReturnToPool, which lets the trail go beforehand.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/BorrowedTrail.h"

class PointEffector;

namespace Logic::Projectile {

// A solid ball of iron. It never breaks, and hits harder than its speed alone would.
class SteelProjectile : public BaseProjectile {
 public:
  // Multiplies on top of SteelFactor, so 1 leaves the damage as it is and 2 doubles it.
  float damageMultiplier = 1;
  FIELDS(SteelProjectile, BaseProjectile, damageMultiplier)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void UnscrewChildEffect() { shootEffect.Release(); }

  void OnFrame() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  Routine HandleCollision();

  // Looked up in InitProjectileInPool, so loading must come after that.
  Ref<PointEffector> pointEffector;
  BorrowedTrail shootEffect;
};

}  // namespace Logic::Projectile
