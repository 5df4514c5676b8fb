#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {
class Explosive;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponFan;
class UniversalWeaponGrinder;
}  // namespace Logic::Weapon::UniversalWeapon

namespace Logic::Weapon {

// A platform on propellers, with a fan and a grinder that one battery drives. It lists to the side on which it has lost
// more propellers, and falls without any.
class EnemyBossGigaFan : public FlyWeaponGeneric {
 public:
  Ref<WeaponPart> fanBattery, mainGrinderRotor;
  std::vector<Ref<WeaponPart>> frontPropellers, backPropellers;
  Ref<Additional::Explosive> explosive;
  float rollAngleForOnePropeller = 10;
  float rotorHealthWhenBatteryDestroyed = 1000;  // at most
  FIELDS(EnemyBossGigaFan, FlyWeaponGeneric, fanBattery, mainGrinderRotor, frontPropellers, backPropellers, explosive,
         rollAngleForOnePropeller, rotorHealthWhenBatteryDestroyed)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType type) override;

 private:
  void StopFan();
  void Roll();
  bool IsAllPropellersDestroyed() const;
  void Crash();
  void DetonateExplosive(bool towerTouched);

  Ref<UniversalWeapon::UniversalWeaponFan> fanWeapon;
  Ref<UniversalWeapon::UniversalWeaponGrinder> grinderWeapon;
  bool isFanBatteryDestroyed = false;
  Tween rollTween;
};

}  // namespace Logic::Weapon
