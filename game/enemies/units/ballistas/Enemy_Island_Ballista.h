#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"

namespace Logic::Weapon::Ballista {

// The plain ballista of the islands. It works only while it is in view.
class Enemy_Island_Ballista : public IslandLauncher {
 public:
  float shootOffset = 0.3f;  // on the push that a loaded bolt gets from the wreck
  float forceHarpoonAfterDestroy = 65, forceTorque = 100;
  FIELDS(Enemy_Island_Ballista, IslandLauncher, shootOffset, forceHarpoonAfterDestroy, forceTorque)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void FreeLoadedCatapult() override;

  void OnFrame() override;

 protected:
  Routine ShootDelay();

  Ref<WeaponPart> frontLauncher;
};

}  // namespace Logic::Weapon::Ballista
