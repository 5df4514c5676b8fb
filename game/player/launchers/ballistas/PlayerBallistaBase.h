#pragma once
#include "game/player/launchers/SwivelLauncher.h"

class Bowstring;

namespace Logic::Weapon::Ballista {

// A bow that turns with the drag. Its bolt lies on the string for all to see, and is drawn back with it.
class PlayerBallistaBase : public SwivelLauncher {
 public:
  Ref<SceneObject> ballistaLauncher;
  FIELDS(PlayerBallistaBase, SwivelLauncher, ballistaLauncher)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;
  void FreeLoadedCatapult() override;

 protected:
  virtual float ShotSoundVolume() const { return 1; }
  virtual std::string ShotSound() const { return "PlayerBallista_Shoot"; }
  SceneObject& Swivel() const override { return *ballistaLauncher; }
  void ProjectileChanged() override;
  void GetShootDistance() override;
  void Aiming(Vector2 shootVector) override;

  Ref<Bowstring> bowString;
  Ref<Body> launcherRigidbody;
  Ref<WeaponPart> launcherPart;
  float lastAimingRotation = 0;
};

}  // namespace Logic::Weapon::Ballista
