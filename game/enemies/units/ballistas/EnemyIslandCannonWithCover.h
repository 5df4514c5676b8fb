/*
 * Declares a cannon that fires from inside its shutter routine, so that a shot waits for the
 * shutter to open.
 */
#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"
#include "runtime/physics/joints/Joint.h"

class HingeJoint;

namespace Logic::Weapon::Ballista {

// A cannon behind a shutter that opens for each shot. Without the shutter it fires no more.
class EnemyIslandCannonWithCover : public IslandLauncher {
 public:
  Ref<HingeJoint> shutterJoint;
  Ref<WeaponPart> cannonPart;
  FIELDS(EnemyIslandCannonWithCover, IslandLauncher, shutterJoint, cannonPart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnFrame() override;

 private:
  // The sign of the speed sets the direction of the shutter, and the torque is the same for both.
  static constexpr JointMotor shutterOpening{200, 20000}, shutterClosing{-200, 20000};
  Routine OpenShutter();

  // True from the start of a round until the shutter is told to close.
  bool shutterWorking = false;
  Ref<WeaponPart> shutterPart;
};

}  // namespace Logic::Weapon::Ballista
