/*
 * Runs a machine gun whose covers swing open before a salvo and shut after it. OnFrame loads,
 * draws an aim and turns the launcher, one step a frame; once the launcher is in position it
 * starts an OpenCover routine for each cover, and these lead to WeaponShoot. CloseCovers later
 * shuts the covers and leads on to the recharge. The flag coverWorking ties the frame loop to the
 * routines: while it is set, no new opening begins. InitiazileWeapon has to come first, since the
 * routines index the joints and motors that it gathers.
 */
#include "game/enemies/modules/cannons/UniversalWeaponMachinegunCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponMachinegunCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                      Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponMachinegun::InitiazileWeapon(controll, stageBase);
  // Counting from the joints already held makes a repeated call add nothing for known covers. The
  // at() calls throw when a cover has no speed of its own: beside the two default speeds, a third
  // cover needs a third entry in both lists.
  for (size_t i = coverJoints.size(); i < cannonCovers.size(); i++) {
    coverJoints.push_back(cannonCovers[i]->Get<HingeJoint>());
    coverMotorOpenning.push_back({coverOpeningSpeed.at(i), Covers::motorTorque});
    coverMotorCloseing.push_back({coverClosingSpeed.at(i), Covers::motorTorque});
  }
}

void UniversalWeaponMachinegunCover::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (!std::exchange(weaponAimingStarted, true)) return DrawAim();
  if (CheckCannonRotation() || shootWithoutRotation) {
    if (!coverWorking) OpenCovers();
  } else if (!isShooting || motorRecoilSpeed == 0) {
    TurnLauncherBy(0.75f);
  }
}

bool UniversalWeaponMachinegunCover::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (!weaponIsActive || !weaponisRecharged || IsLauncherFrozen()) return false;
  if (!std::ranges::all_of(cannonCovers, [](const auto& cover) { return Covers::IsFree(*cover); })) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

void UniversalWeaponMachinegunCover::OpenCovers() {
  // The salvo is begun from a cover's routine, so with an empty list nothing starts here.
  for (size_t i = 0; i < cannonCovers.size(); i++) {
    StartRoutine(OpenCover(i));
    baseController->OnWeaponCoverReadyToOpen(*this);
  }
}

// The routines of all covers end in the same frame, and the first begins the salvo.
Routine UniversalWeaponMachinegunCover::OpenCover(size_t coverIndex) {
  // When no cover is left, ShootUncovered stands in for the swing; the next check then ends the
  // routine, as this cover is destroyed too.
  if (IsAllCoversDestroyed() && !isShooting) co_await ShootUncovered();
  if (cannonCovers[coverIndex]->IsDestroyed()) co_return;
  SetOperatorRolling(true);
  MotorWith(*coverJoints[coverIndex], coverMotorOpenning[coverIndex]);
  coverWorking = isCoverOpening = true;
  isCoverClosing = false;
  Covers::PlayOpeningSound(openCoverSound);
  // A cover may stop being free during the timed wait, so it is tested on both sides of it.
  co_await UntilFree(coverIndex);
  co_await Seconds(waitTimeForOpenCover);
  co_await UntilFree(coverIndex);
  co_await While([this] { return IsLauncherFrozen(); });
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversOpened(); });
  isCoverOpening = false;
  if (!isShooting) WeaponShoot();
}

Routine UniversalWeaponMachinegunCover::ShootUncovered() {
  coverWorking = true;
  // Twice the opening time, 2 seconds at the default of 1, passes in place of the swing.
  co_await Seconds(2 * waitTimeForOpenCover);
  co_await While([this] { return IsLauncherFrozen(); });
  co_await While([this] { return WaitsForDancer(); });
  coverWorking = false;
  if (!isShooting) WeaponShoot();
  // With coverWorking cleared, this is what makes MayWork hold the weapon back until it is
  // recharged.
  weaponisRecharged = false;
}

void UniversalWeaponMachinegunCover::CloseCovers() {
  for (size_t i = 0; i < cannonCovers.size(); i++) StartRoutine(CloseCover(i));
}

Routine UniversalWeaponMachinegunCover::CloseCover(size_t coverIndex) {
  co_await Seconds(0.5f);
  co_await UntilFree(coverIndex);
  MotorWith(*coverJoints[coverIndex], coverMotorCloseing[coverIndex]);
  isCoverOpening = false;
  isCoverClosing = true;
  co_await Seconds(0.5f);
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversClosed(); });
  // Cleared only after the wait on all covers, so OnFrame cannot reopen one while another still
  // swings.
  coverWorking = isCoverClosing = false;
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponMachinegunCover::UntilFree(size_t coverIndex) {
  co_await Until([this, coverIndex] { return Covers::IsFree(*cannonCovers[coverIndex]); });
}

bool UniversalWeaponMachinegunCover::AreCoversAt(const std::vector<LimitState>& states) const {
  return Covers::AreAllAt(cannonCovers, coverJoints, states);
}

bool UniversalWeaponMachinegunCover::IsAllCoversDestroyed() const { return Covers::AreAllDestroyed(cannonCovers); }

void UniversalWeaponMachinegunCover::OnPartUnFrozen(WeaponPart&) {
  for (const Ref<HingeJoint>& joint : coverJoints) joint->useMotor = true;
}

void UniversalWeaponMachinegunCover::Reset() {
  UniversalWeaponMachinegun::Reset();
  AbandonCycle();
}

void UniversalWeaponMachinegunCover::StopWeaponRoutines() {
  UniversalWeaponMachinegun::StopWeaponRoutines();
  AbandonCycle();
}

void UniversalWeaponMachinegunCover::AbandonCycle() {
  // Before InitiazileWeapon the joint list is empty, and only the flags are cleared.
  for (size_t i = 0; i < coverJoints.size(); i++) MotorWith(*coverJoints[i], coverMotorCloseing[i]);
  coverWorking = isCoverOpening = isCoverClosing = false;
}

void UniversalWeaponMachinegunCover::WeaponDestroyed() {
  UniversalWeaponMachinegun::WeaponDestroyed();
  coverWorking = isCoverOpening = isCoverClosing = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
