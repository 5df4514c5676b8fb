/*
 * Gives the snowball a store of health that is filled at each spawn, and bursts it when damage
 * uses that up or when it runs into the enemy's catapult, a tower or the ground.
 */
#include "game/projectiles/frost/ExtraSnowBallProjectile.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void ExtraSnowBallProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                        float scaleFactor) {
  SnowballProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  currentHealth = maxHealth;
}

void ExtraSnowBallProjectile::TakeDamage(float damage) {
  // From 2000, hits of 900, 900 and 300 leave 1100, 200 and -100, and the third bursts it.
  currentHealth -= damage;
  if (currentHealth <= 0) DetonateProjectile();
}

void ExtraSnowBallProjectile::CollisionWithOtherObjects(SceneObject& other) {
  // Null for anything but a catapult part, so the side is asked of those alone; parts of its own
  // side don't burst it.
  Ref<WeaponPart> part = other.HasTag(Tags::CatapultPart) ? other.Get<WeaponPart>() : nullptr;
  if ((part && part->GetWeaponSide() != Side()) ||
      HasAnyTag(other, {Tags::TowerPart, Tags::Ground, Tags::GroundDefence}))
    DetonateProjectile();
}

}  // namespace Logic::Projectile
