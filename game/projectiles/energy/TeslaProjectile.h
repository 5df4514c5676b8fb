/*
 * Declares a charge that detonates on its first contact, whatever it touches, and can be set off
 * by other shots through IDetonatingProjectile. The effect is a separate component, so the same
 * class serves charges with different blasts. The trail is bound at set-up and follows the charge
 * through spawn, return and destruction.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

class CircleCollider;

namespace Logic::Projectile {

namespace Effects {
class IProjectileDetonationEffect;
}

// An electric charge that goes off at its first contact, through the detonation effect beside it.
class TeslaProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<CircleCollider> triggerCollider;   // on during the detonation
  Ref<ParticleEmitControl> emitControl;  // its trail
  FIELDS(TeslaProjectile, BaseProjectile, triggerCollider, emitControl)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void DetonateProjectile() override;

  // The contact isn't looked at, so its object may be null.
  void OnContactEnter(const Contact&) override { DetonateProjectile(); }
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void StopCrackling();
  void SetDetonated(bool detonated);

  OwnTrail trail;
  // Changed through SetDetonated, which moves the sprite and the trigger along with it.
  bool isDetonated = false;
  // Null when the object has no such component; the charge then stops and returns without a blast.
  Ref<Effects::IProjectileDetonationEffect> detonationEffect;
};

}  // namespace Logic::Projectile
