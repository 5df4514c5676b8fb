#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {
class BundleOfEnergyProjectile;

// A timed bomb that scatters the bundles of energy it carries. They don't come back: make a fresh bomb for each shot.
class LaserBombProjectile : public BaseProjectile {
 public:
  std::vector<float> delayToDetonation{1, 1.2f};  // least and most
  float childShootForce = 100, childScale = 0.4f;
  std::vector<Ref<Transform>> projectilePos;  // each charge leaves along the x axis of its own
  std::vector<Ref<BundleOfEnergyProjectile>> childProjectiles;
  Ref<Collider> triggerCollider;
  FIELDS(LaserBombProjectile, BaseProjectile, delayToDetonation, childShootForce, childScale, projectilePos,
         childProjectiles, triggerCollider)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void DeactivateAllLogic() override;
  void ActivateAllLogic() override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ChangeLaunchedSide(GameSide side) override;
  void SetFrozen(float frozenTime) override;

 private:
  void DetonateLaserBomb();
  void Release(BundleOfEnergyProjectile& charge, Vector2 way);

  RoutineHandle delayedBlast;
};

}  // namespace Logic::Projectile
