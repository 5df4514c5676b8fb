#pragma once
#include "game/projectiles/saws/SawSimpleProjectile.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// A saw that explodes where another would stick, or once metal has brought it to rest.
class SawExplosiveProjectile : public SawSimpleProjectile {
 public:
  Ref<CircleCollider> explodeCollider;  // the area that the blast pushes in
  Ref<PointEffector> explodeEffector;
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  FIELDS(SawExplosiveProjectile, SawSimpleProjectile, explodeCollider, explodeEffector, explosionEffect)

  void ProjectileCatapultReaction(WeaponPart& part) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void OnPhysicsStep() override;

 protected:
  void StuckItself(SceneObject& target) override;

 private:
  void Explode();
  Routine ReturnAfterBlast();

  bool isDetonated = false, isTouchedMetalPart = false;
};

}  // namespace Logic::Projectile
