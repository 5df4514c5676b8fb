/*
 * A bomb that ignores blasts, the out-of-screen check and its own side's parts, and carries a
 * health count that each spawn refills from initialHealth.
 */
#pragma once
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A mine. It lies on the ground, also out of sight, until something of the other side touches it.
class BombMineProjectile : public BombProjectile, public IProjectileWithHealth {
 public:
  std::string explosionSfxName = "Bomb_Explosion";
  std::string fireSfxName = "Bombfire";
  float initialHealth = 0;
  FIELDS(BombMineProjectile, BombProjectile, explosionSfxName, fireSfxName, initialHealth)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  // There is no floor: 5 minus a hit of 8 leaves -3, and GetHealth reports just that.
  void TakeDamage(float damage) override { currentHealth -= damage; }
  float GetHealth() const override { return currentHealth; }
  // The mine's own fields replace the base's explosionSfx and fireSfx, so setting those has no
  // effect on its sounds.
  std::string ExplosionSound() const override { return explosionSfxName; }
  std::string FireSound() const override { return fireSfxName; }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void CheckOutOfScreen() override {}

 private:
  bool Ignores(const SceneObject& met) const;

  float currentHealth = 0;
};

}  // namespace Logic::Projectile
