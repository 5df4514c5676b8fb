#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"

class CircleCollider;

namespace Logic::Projectile {

namespace Effects {
class IProjectileDetonationEffect;
}

// An electric charge that goes off at its first contact, through the detonation effect beside it.
// Least form: flies, detonates once and returns; it has neither trail nor crackle.
class TeslaProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<CircleCollider> triggerCollider;  // on during the detonation
  FIELDS(TeslaProjectile, BaseProjectile, triggerCollider)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void DetonateProjectile() override;

  void OnContactEnter(const Contact&) override { DetonateProjectile(); }

 private:
  void SetDetonated(bool detonated);

  bool isDetonated = false;
  Ref<Effects::IProjectileDetonationEffect> detonationEffect;
};

}  // namespace Logic::Projectile
