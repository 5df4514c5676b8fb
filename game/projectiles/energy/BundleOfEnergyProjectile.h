#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A charge for one use: it bursts on the first enemy thing it touches, and its return destroys it.
class BundleOfEnergyProjectile : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  FIELDS(BundleOfEnergyProjectile, BaseProjectile, triggerCollider, explosionEffect)

  bool IsDetonated() const { return isDetonated; }

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void ActivateAllLogic() override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float frozenTime) override;

  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 private:
  void Detonate();
  void LeaveLists();

  bool isDetonated = false;
};

}  // namespace Logic::Projectile
