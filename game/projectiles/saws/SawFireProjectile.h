/*
 * Declares the burning saw for code that has to name its type. ProjectileFireZone is only forward
 * declared, so code that calls into the zone must include its header itself.
 */
#pragma once
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"

namespace Logic::Projectile {
namespace Additional {
class ProjectileFireZone;
}

// A saw in flames, which sets alight what it passes.
class SawFireProjectile : public SawSimpleProjectile {
 public:
  Ref<Additional::ProjectileFireZone> fireZone;
  Ref<ParticleEmitControl> emitControl;  // its trail
  float radius = 3;                      // of the fire zone
  FIELDS(SawFireProjectile, SawSimpleProjectile, fireZone, emitControl, radius)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using SawSimpleProjectile::ReturnToPool;
  // An override hides base overloads of the same name, so the using declaration above keeps them
  // callable on this type.
  void ReturnToPool() override;
  void ChangeLaunchedSide(GameSide side) override;
  void SetFrozen(float frozenTime) override;
  void OnDestroyed() override;

 protected:
  void StuckItself(SceneObject& target) override;

 private:
  void DrawAt(const char* sortingLayer, int order);

  // Bound in InitProjectileInPool, which therefore has to run before the first flight.
  OwnTrail flames;
};

}  // namespace Logic::Projectile
