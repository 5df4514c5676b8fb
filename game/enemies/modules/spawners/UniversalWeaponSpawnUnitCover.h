#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "runtime/physics/joints/Joint.h"

class HingeJoint;
class SliderJoint;

namespace Logic::Weapon::UniversalWeapon {

// A spawner behind doors that swing or slide open for each unit, and shut behind it.
class UniversalWeaponSpawnUnitCover : public UniversalWeaponSpawnUnit {
 public:
  float waitForUnitMovingTimeBeforeClose = 1.5f;
  SoundName openCoverSound;
  std::vector<Ref<WeaponPart>> covers;                      // each with a hinge or a slider
  std::vector<float> openingCoverSpeed, closingCoverSpeed;  // one a cover; above 0 it opens to its upper limit
  FIELDS(UniversalWeaponSpawnUnitCover, UniversalWeaponSpawnUnit, waitForUnitMovingTimeBeforeClose, openCoverSound,
         covers, openingCoverSpeed, closingCoverSpeed)

  bool IsAllCoversDestroyed() const;
  bool IsAllCoversFrozen() const;
  bool IsAtLeastOneLaunchersFrozen() const { return IsAnyLauncherFrozen(); }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void StartWeaponShooting(bool isFastShoot) override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine OpenCover();
  Routine CloseCover();
  void Drive(const std::vector<JointMotor>& motors);
  bool IsOpen(size_t cover) const;
  bool IsAllCoversOpened() const;
  bool AreCoversFree() const { return !IsAllCoversFrozen() || IsAllCoversDestroyed(); }

  bool coverWorking = false;
  std::vector<Ref<HingeJoint>> coversJoint;
  std::vector<Ref<SliderJoint>> sliderCoversJoint;
  std::vector<JointMotor> coversMotorOpenning, coversMotorCloseing;
  RoutineHandle coverRoutine;
};

}  // namespace Logic::Weapon::UniversalWeapon
