#pragma once
#include "game/player/launchers/TankMountable.h"
#include "game/player/launchers/catapults/PlayerCatapultBase.h"

namespace Logic::Weapon::Catapult {

// The plain catapult: one stone at a time.
// Its template shows the spoon fully drawn. The limits of the hinge are [swing, 0]: so many degrees forward it rests.
class Player_Island_Catapult : public TankMountable<PlayerCatapultBase> {
 public:
  SoundName catapultLaunchSound = "CatapultLaunch";
  FIELDS(Player_Island_Catapult, TankMountable, catapultLaunchSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void OnFrame() override {
    if (CanBeControlled()) AndroidControl();
  }

 protected:
  using PlayerCatapultBase::Aiming;
  void Aiming() override { Aiming(ShootVector()); }
  void SetSpoonRotation() override;
  void LoadProjectileToCatapult(int spoonIndex) override;

  bool isAiming = false;

 private:
  Vector2 ShootVector() const;
  void ReadRestOfSpoon();
};

}  // namespace Logic::Weapon::Catapult
