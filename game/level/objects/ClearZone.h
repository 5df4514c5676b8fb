#pragma once
#include "runtime/object/Component.h"

ENUM_AHEAD(ProjectileType)
class WeaponController;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Additional {

// A trigger that clears away the shots and the wreckage that enter it, at once or after a while. One that protects a
// weapon spares the shots of that weapon's side.
class ClearZone : public Component {
 public:
  std::vector<ProjectileType> ignoreProjectiles;
  bool isTowerClearZone = false;  // the player's shots pass
  bool immidiateDestruction = false;
  bool isFastDestroy = false;
  bool isIgnoreProjectile = false;  // all shots pass
  float fastDestroyTime = 0.75f;    // of shots; wreckage goes faster still
  float minTime = 3, maxTime = 5;
  FIELDS(ClearZone, Component, ignoreProjectiles, isTowerClearZone, immidiateDestruction, isFastDestroy,
         isIgnoreProjectile, fastDestroyTime, minTime, maxTime)

  void SetProtectingWeapon(Ref<WeaponController> weapon);
  bool IsIgnoreProjectile(const Projectile::BaseProjectile& projectile) const;

  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void ProjectileReact(Ref<Projectile::BaseProjectile> projectile);
  void DebrisReact(SceneObject& piece);
  void ObstacleDebrisReact(SceneObject& piece);
  bool LetsPass(const Projectile::BaseProjectile& projectile) const;
  bool ProtectsPlayer() const;
  float Delay(float whenFast) const;

  Ref<WeaponController> protectingWeapon;
};

}  // namespace Logic::Additional
