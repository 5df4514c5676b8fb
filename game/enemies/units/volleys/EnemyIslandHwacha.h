#pragma once
#include "game/enemies/units/volleys/EnemyHwachaBase.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Hwacha {

// A rack of three arrows on an island. They fan out in flight, and scatter from its wreck.
class EnemyIslandHwacha : public EnemyHwachaBase {
 public:
  float SpoonAngle = -60;  // when cocked
  float forceArrowAfterDestroyedHwacha = 90;
  float forceArrowMin = 100, forceArrowMax = 150;
  FIELDS(EnemyIslandHwacha, EnemyHwachaBase, SpoonAngle, forceArrowAfterDestroyedHwacha, forceArrowMin, forceArrowMax)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;

  void OnStart() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void LoadAll();
  bool MayWork() const;
  void WorkSlot(int slot);
  bool IsLauncherAligned() const;
  Routine ShootDelay();
  float DrawForce() const;

  bool delayStarted = false;
  bool isInitialized = false;
  float forceArrow = 0;
  Tween cocking;
};

}  // namespace Logic::Weapon::Hwacha
