#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// Lobs its shells along the y axis of its muzzle, and aims by force alone. They fall behind a tower's shield.
class UniversalWeaponMortar : public UniversalWeaponCannon {
 public:
  bool isRecoil = false;
  float recoilForce = -100;  // an impulse, below 0 downwards
  float soundEffectVolume = 0.4f;
  FIELDS(UniversalWeaponMortar, UniversalWeaponCannon, isRecoil, recoilForce, soundEffectVolume)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void WeaponShoot() override;

 protected:
  Vector2 GetPredictionProjectilePosition() override;
  Vector2 GetShootingDirection() override;
  void GetCannonAimingDistance() override;
  void GetCannonShootForce() override;
  Vector2 GetShootingVelocity(Vector2 trajectoryDirection) override;

  // Nothing happens without a shell, or when one that lay in the open is gone.
  void FireShell(ProjectileRef shell, const Transform& muzzle, const SceneObject& tube);

 private:
  void OnManualShot(ProjectileRef) { Kick(*launcher); }
  void OnManualShotInitProjectile(ProjectileRef projectile);
  float ForceForLean();
  void Kick(const SceneObject& tube) const;
};

}  // namespace Logic::Weapon::UniversalWeapon
