#pragma once
#include "game/combat/pointers/IProjectileTargetPointer.h"
#include "runtime/time/Tween.h"

namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponBase;
}

// Warns the player where a cannon's shell will come down, from now until it arrives or this is disposed. Guided shells,
// those of other weapons and those that will meet no ground get no mark.
class ProjectilePointer {
 public:
  ProjectilePointer(Logic::Weapon::UniversalWeapon::UniversalWeaponBase& weapon,
                    Logic::Projectile::BaseProjectile& projectile, Ref<SceneObject> markerTemplate);
  ProjectilePointer(const ProjectilePointer&) = delete;
  ~ProjectilePointer() { Dispose(); }

  void Dispose();

 private:
  Ref<SceneObject> marker;
  Tween tween;
};
