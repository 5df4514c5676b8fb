/*
 * Declares a snowball that other shots wear down through IProjectileWithHealth, instead of
 * bursting it by touch.
 */
#pragma once
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/projectiles/frost/SnowballProjectile.h"

namespace Logic::Projectile {

// A huge snowball that takes many hits before it bursts.
class ExtraSnowBallProjectile : public SnowballProjectile, public IProjectileWithHealth {
 public:
  float maxHealth = 2000;
  FIELDS(ExtraSnowBallProjectile, SnowballProjectile, maxHealth)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void TakeDamage(float damage) override;
  float GetHealth() const override { return currentHealth; }

 protected:
  // Left empty on purpose: meeting a shot has no effect of its own here, and the harm comes
  // through TakeDamage.
  void CollisionWithProjectile(BaseProjectile&) override {}
  void CollisionWithOtherObjects(SceneObject& other) override;

 private:
  // Zero until the first spawn fills it.
  float currentHealth = 0;
};

}  // namespace Logic::Projectile
