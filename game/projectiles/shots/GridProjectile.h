#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A net. It opens as it appears, and takes one of the player's shots out of the air. It is drawn flying left.
class GridProjectile : public BaseProjectile {
 public:
  float maxGridSize = 5;
  float delayDestroy = 0.05f;  // real seconds from a touch to what comes of it
  FIELDS(GridProjectile, BaseProjectile, maxGridSize, delayDestroy)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  float GetProjectileDefaultDamage() override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;

  void OnEnabled() override { StartRoutine(Open()); }
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Routine Open();
  void Meet(Ref<Collider> other);

  bool isCatch = false;
};

}  // namespace Logic::Projectile
