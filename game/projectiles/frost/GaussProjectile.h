#pragma once
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/frost/IceProjectile.h"
#include "runtime/math/Color.h"

namespace Logic::Projectile {

// The slug of a coil gun: as brittle as ice, with a trail in its shooter's colour.
class GaussProjectile : public IceProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;
  bool isFlip = false;  // for a drawing that flies to the right
  FIELDS(GaussProjectile, IceProjectile, emitControl, isFlip)

  void SetParticleEmitColor(Color color);

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using IceProjectile::ReturnToPool;
  void ReturnToPool() override;
  void OnDestroyed() override;

 private:
  OwnTrail trail;
};

}  // namespace Logic::Projectile
