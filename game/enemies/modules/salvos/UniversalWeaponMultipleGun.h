#pragma once
#include "game/enemies/modules/salvos/GunRow.h"

namespace Logic::Weapon::UniversalWeapon {

// A row of guns that aims once and then fires a queue of several rounds.
class UniversalWeaponMultipleGun : public GunRow {
 public:
  bool isLauncherParentRotation = false;     // the launcher turns, and not each gun
  int gunValue = 2;                          // so many guns turn
  bool isNeedAnimGun = false;                // each kicks as it fires
  int queueValueMin = 2, queueValueMax = 6;  // rounds; the most is never reached
  FIELDS(UniversalWeaponMultipleGun, GunRow, isLauncherParentRotation, gunValue, isNeedAnimGun, queueValueMin,
         queueValueMax)

  bool isShooting = false;

  void WeaponDestroyed() override;
  void Reset() override;
  void WeaponShoot() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  bool MayWork();
  void TurnGuns();
  Routine QueueShooting();
  void FireGun();

  Tween gunMoveTween;
};

}  // namespace Logic::Weapon::UniversalWeapon
