#pragma once
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"

namespace Logic::Projectile {

// A self-directed rocket that no blast sets off: it has to be shot to bits.
class MegaRocketProjectile : public SelfDirectedRocketProjectile, public IProjectileWithHealth {
 public:
  float maxHealth = 100;
  Ref<ParticleSystem> particles;
  FIELDS(MegaRocketProjectile, SelfDirectedRocketProjectile, maxHealth, particles)

  bool IsTeleportedByPortal = false;  // then the portal's spawn leaves its health as it is

  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using SelfDirectedRocketProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SelectForTeleport(SceneObject& initiator) override;

  void SetHealthMultiplier(float mul) { health = maxHealth * mul; }
  void TakeDamage(float damage) override;
  float GetHealth() const override { return health; }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider&) override {}

 private:
  float health = 0;
};

}  // namespace Logic::Projectile
