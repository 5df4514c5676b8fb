/*
 * Narrows what bursts a snowball by overriding its two collision hooks, so that a contact they
 * filter out leaves the charge in flight.
 */
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/frost/SnowballProjectile.h"

namespace Logic::Projectile {

// A snowball too hard to be shot to bits, but by a scarab.
class IceballProjectile : public SnowballProjectile {
  FIELDS(IceballProjectile, SnowballProjectile)

 protected:
  void CollisionWithProjectile(BaseProjectile& projectile) override;
  void CollisionWithOtherObjects(SceneObject& other) override;
};

void IceballProjectile::CollisionWithProjectile(BaseProjectile& projectile) {
  if (projectile.projectileType == ProjectileType::ScarabBomb) DetonateProjectile();
}

void IceballProjectile::CollisionWithOtherObjects(SceneObject& other) {
  // Untagged objects and the debris of destroyed projectiles are ignored; a thing with some other
  // tag sets it off.
  if (!HasAnyTag(other, {Tags::Untagged, Tags::DestroyedProjectilePart})) DetonateProjectile();
}

}  // namespace Logic::Projectile
