#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/enemies/modules/UniversalWeaponBase.h"

namespace Logic::Weapon::UniversalWeapon {

// What a module shoots.
struct ProjectileSettings {
  ProjectileType type =
      ProjectileType::Steel;  // one of its unit's own; a stone stands for whatever the enemies of this level shoot
  float scaleFactor = 1;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;  // how it hurts, where that differs from its kind
  RECORD(type, scaleFactor, overrideData)
};

// A module that shoots projectiles: a kind calls LoadProjectileToWeapon, aims, and calls Shoot.
class UniversalWeaponWithProjectile : public UniversalWeaponBase {
 public:
  ProjectileSettings projectileSettings;
  Ref<Transform> projectileSpawnPosition;  // where the next projectile lies until the shot
  FIELDS(UniversalWeaponWithProjectile, UniversalWeaponBase, projectileSettings, projectileSpawnPosition)

  virtual void LoadProjectileToWeapon();  // there may be none: then nothing is loaded
  void FreeLoadedWeapon() override;

 protected:
  bool IsProjectileLoaded() const;
  void Shoot(Vector2 impulse);
  // Whether the loaded one comes near the player's weapon if it leaves a place at this speed.
  bool IsTrajectoryPointInPlayerZone(Vector2 place, Vector2 velocity) const;

  Ref<Projectile::BaseProjectile> loadedProjectile;
};

}  // namespace Logic::Weapon::UniversalWeapon
