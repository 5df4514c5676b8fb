/*
 * Keeps the data of a coming explosion on a projectile for other code to read. Content sets the
 * additional effect, and PrepareExplosion records the rest and marks it ready.
 */
#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/Component.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Projectile::Additional {

// Holds what a projectile has prepared for its explosion. It sets off nothing itself.
class ProjectileExplosive : public Component {
 public:
  INNER_ENUM(ExplosiveEffects, None = 0, Fire = 1, Acid = 2)

  ExplosiveEffects additionalEffect = ExplosiveEffects::None;
  float effectDamagePerSecond = 0;
  float effectDuration = 0;
  FIELDS(ProjectileExplosive, Component, additionalEffect, effectDamagePerSecond, effectDuration)

  void SetRelatedProjectile(Ref<BaseProjectile> projectile) { relatedProjectile = projectile; }
  // Calling it again overwrites all the values and drops the earlier callback without running it.
  void PrepareExplosion(GameSide side, float radius, float damage, std::function<void()> callback) {
    explosionSide = side;
    explosionRadius = radius;
    damageMultiplier = damage;
    explosionCallback = std::move(callback);
    // Raised last, once the values it announces are in place. Nothing here lowers it again.
    explosionReady = true;
  }

  Ref<BaseProjectile> relatedProjectile;
  bool explosionReady = false;
  GameSide explosionSide = GameSide::None;
  float explosionRadius = 0, damageMultiplier = 0;
  std::function<void()> explosionCallback;
};

}  // namespace Logic::Projectile::Additional
