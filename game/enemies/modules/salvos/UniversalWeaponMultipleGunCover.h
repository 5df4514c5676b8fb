#pragma once
#include "game/enemies/modules/salvos/GunRow.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A row of guns behind covers, which open before a queue and are already closing while it is fired.
class UniversalWeaponMultipleGunCover : public GunRow {
 public:
  int maxCounterShoot = 1;                                    // shots in a queue
  std::vector<float> coversOpeningSpeed, coversClosingSpeed;  // one a cover
  float waitTimeForOpenCover = 1;
  SoundName openCoverSound;
  std::vector<Ref<WeaponPart>> cannonCovers;
  std::vector<Ref<WeaponPart>> launchers;  // after a thaw one of these counts as the launcher
  FIELDS(UniversalWeaponMultipleGunCover, GunRow, maxCounterShoot, coversOpeningSpeed, coversClosingSpeed,
         waitTimeForOpenCover, openCoverSound, cannonCovers, launchers)

  bool IsAllCoversDestroyed() const;
  bool IsAnyCoverFrozen() const;
  bool IsAllCoversReachLowOrUpperLimit() const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart&) override;
  void OnPartUnFrozen(WeaponPart&) override;
  void WeaponShoot() override { StartQueue(QueueShooting()); }
  void OnFrame() override;

 protected:
  bool CheckCannonRotation() override;
  void PlayShootEffect() override;

 private:
  bool MayWork();
  Routine OpenCover();
  Routine CloseCover();
  Routine QueueShooting();
  Routine UntilCoversThaw();
  void Drive(const std::vector<JointMotor>& motors);
  void ChooseLauncher();
  void AbandonCycle();
  Transform& LauncherPlace() const;

  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  std::vector<Ref<HingeJoint>> coversJoint;
  std::vector<JointMotor> coversMotorOpenning, coversMotorCloseing;
};

}  // namespace Logic::Weapon::UniversalWeapon
