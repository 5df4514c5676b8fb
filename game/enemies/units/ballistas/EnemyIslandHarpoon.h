#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"

namespace Logic::Weapon::Ballista {

// A harpoon gun with a bowstring. It is less fussy about its aim than a cannon.
class EnemyIslandHarpoon : public IslandLauncher {
 public:
  float rotationDelta = 0.75f;  // degrees a frame
  float shootOffset = 0.3f;     // a third is the power that it aims with
  float forceHarpoonAfterDestroy = 35, forceTorque = 100;
  FIELDS(EnemyIslandHarpoon, IslandLauncher, rotationDelta, shootOffset, forceHarpoonAfterDestroy, forceTorque)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void Shoot() override;
  void FreeLoadedCatapult() override;
  bool CheckSpoonRotation() const override;
  Routine ShootDelay();

  void OnFrame() override;
};

}  // namespace Logic::Weapon::Ballista
