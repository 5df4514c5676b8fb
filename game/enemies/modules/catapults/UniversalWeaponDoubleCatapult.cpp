/*
 * Loads and throws two projectiles in one cycle by running the base catapult's code for a single
 * seat twice. The base works on loadedProjectile, so loading parks the second one in
 * secondProjectile, and the throw moves it back once the first has been handled.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"

namespace Logic::Weapon::UniversalWeapon {

// A catapult with two seats. The second projectile leaves with the first, at an aim of its own.
class UniversalWeaponDoubleCatapult : public UniversalWeaponCatapult {
 public:
  Ref<Transform> secondProjectilePosition;
  FIELDS(UniversalWeaponDoubleCatapult, UniversalWeaponCatapult, secondProjectilePosition)

  void LoadProjectileToWeapon() override;

 protected:
  void SpoonShoot(Vector2 force) override;

 private:
  ProjectileRef TakeSecond();  // none when it has left its seat

  ProjectileRef secondProjectile;
};

void UniversalWeaponDoubleCatapult::LoadProjectileToWeapon() {
  if (ProjectileRef leftOver = TakeSecond()) leftOver->ReturnToPool();  // frost drops only the first
  UniversalWeaponCatapult::LoadProjectileToWeapon();
  ProjectileRef first = loadedProjectile;
  UniversalWeaponCatapult::LoadProjectileToWeapon();
  // The second load left the newer projectile in loadedProjectile. The exchange keeps that one as
  // the second and puts the first back for the base to throw.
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
  // The field is emptied in either case, so a projectile is handed out once. One that no longer
  // hangs under its seat is dropped, neither thrown nor pooled.
  ProjectileRef second = std::exchange(secondProjectile, nullptr);
  return second && second->transform.Parent() == secondProjectilePosition ? second : nullptr;
}

}  // namespace Logic::Weapon::UniversalWeapon
