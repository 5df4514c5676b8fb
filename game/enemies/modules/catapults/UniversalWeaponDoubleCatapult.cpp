#include "game/enemies/modules/catapults/UniversalWeaponDoubleCatapult.h"

#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponDoubleCatapult::LoadProjectileToWeapon() {
  if (ProjectileRef leftOver = TakeSecond()) leftOver->ReturnToPool();  // frost drops only the first
  UniversalWeaponCatapult::LoadProjectileToWeapon();
  ProjectileRef first = loadedProjectile;
  UniversalWeaponCatapult::LoadProjectileToWeapon();
  secondProjectile = std::exchange(loadedProjectile, first);
  if (!secondProjectile) return;
  secondProjectile->transform.SetParent(secondProjectilePosition);
  secondProjectile->transform.SetLocalPosition({});
}

void UniversalWeaponDoubleCatapult::SpoonShoot(Vector2 force) {
  UniversalWeaponCatapult::SpoonShoot(force);
  GetNextSpoonDistance();
  loadedProjectile = TakeSecond();
  if (loadedProjectile) loadedProjectile->transform.SetParent(projectileSpawnPosition);
  UniversalWeaponCatapult::SpoonShoot(ThrowImpulse());
}

Ref<Projectile::BaseProjectile> UniversalWeaponDoubleCatapult::TakeSecond() {
  ProjectileRef second = std::exchange(secondProjectile, nullptr);
  return second && second->transform.Parent() == secondProjectilePosition ? second : nullptr;
}

}  // namespace Logic::Weapon::UniversalWeapon
