#include "game/projectiles/frost/IceballProjectile.h"

#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void IceballProjectile::CollisionWithProjectile(BaseProjectile& projectile) {
  if (projectile.projectileType == ProjectileType::ScarabBomb) DetonateProjectile();
}

void IceballProjectile::CollisionWithOtherObjects(SceneObject& other) {
  if (!HasAnyTag(other, {Tags::Untagged, Tags::DestroyedProjectilePart})) DetonateProjectile();
}

}  // namespace Logic::Projectile
