/*
 * Pairs each new projectile with the weapon's listed colliders and makes physics ignore contact
 * between them, once per shot, when it appears at the launcher.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

// A ballista, whose bolt has to pass through its own frame.
class EnemyIslandBallista : public SimpleWeaponGeneric {
 public:
  std::vector<Ref<Collider>> ignoreCollisionWithProjectile;
  FIELDS(EnemyIslandBallista, SimpleWeaponGeneric, ignoreCollisionWithProjectile)

  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> bolt,
                                     ProjectileType) override {
    if (!bolt || !bolt->physicCollider || !bolt->physicCollider->object.IsActive()) return;
    // An empty entry or an inactive collider is passed over and not paired later for the same
    // bolt.
    for (const Ref<Collider>& own : ignoreCollisionWithProjectile)
      if (own && own->object.IsActive()) own->Ignore(*bolt->physicCollider);
  }
};

}  // namespace Logic::Weapon
