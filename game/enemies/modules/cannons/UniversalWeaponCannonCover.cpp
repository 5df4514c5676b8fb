/*
 * Runs the firing cycle of a cannon around one hinged cover. OnFrame loads, aims and turns step by
 * step, then starts OpenCover, which swings the cover, waits and calls WeaponShoot; that fires and
 * starts CloseCover, which ends the cycle and begins the recharge. While coverWorking is true
 * OnFrame starts no second cycle, and the opening and closing flags tell a thawed cover which way
 * to go on.
 */
#include "game/enemies/modules/cannons/UniversalWeaponCannonCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCannonCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                  Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  InitializeCovers();
}

void UniversalWeaponCannonCover::InitializeCovers() {
  coverJoint = cannonCover->Get<HingeJoint>();
  // The speeds are copied into the motors here, so a later change of the fields has no effect
  // until this runs again.
  coverMotorOpenning = {coverOpeningSpeed, Covers::motorTorque};
  coverMotorCloseing = {coverClosingSpeed, Covers::motorTorque};
}

void UniversalWeaponCannonCover::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  // Out of view it may still recalculate its angles, but it neither loads nor opens.
  if (!IsUnitInView(static_cast<float>(boundScreenOffsetForShooting))) return;
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (coverWorking) return;
  if (!weaponAimingStarted) {
    weaponAimingStarted = true;
    RecalculateAnglesIf(isRecalculateAnglesBeforeShoot);
    DrawAim();
  } else if (CheckCannonRotation() || shootWithoutRotation) {
    StartRoutine(OpenCover());
  } else {
    TurnLauncherBy(0.75f);
  }
}

bool UniversalWeaponCannonCover::MayWork() {
  if (!baseController || IsUnitInBubble() || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed())
    return false;
  if (IsWeaponOverSideScreen(*launcher) || IsLeftBehindByTank(*launcher)) return false;
  if (!weaponIsActive || !weaponisRecharged || IsLauncherFrozen() || !Covers::IsFree(*cannonCover)) return false;
  return isShootingWhenCharacterFrozen || isShootingWhenCharacterDancing || !IsAnyOperatorDancing();
}

Routine UniversalWeaponCannonCover::OpenCover() {
  coverWorking = true;
  if (cannonCover->IsDestroyed()) {
    co_await ShootUncovered();
    co_return;
  }
  SetOperatorRolling(true);
  Swing(true);
  Covers::PlayOpeningSound(openCoverSound);
  co_await UntilCoverIsFree();
  co_await Seconds(waitTimeForOpenCover);
  // Asked a second time, because the cover may have frozen during the wait.
  co_await UntilCoverIsFree();
  co_await While([this] { return IsLauncherFrozen(); });
  co_await UntilSwung();
  // From here on a thaw must not drive the cover open again.
  isCoverOpening = false;
  WeaponShoot();
}

// Fires through the base class, because the override would start CloseCover for a cover that is
// gone. With the default of 1 it waits 2 seconds. It starts the recharge itself only if the shot
// left the weapon marked as recharged.
Routine UniversalWeaponCannonCover::ShootUncovered() {
  co_await Seconds(2 * waitTimeForOpenCover);
  co_await While([this] { return IsLauncherFrozen(); });
  coverWorking = false;
  UniversalWeaponCannon::WeaponShoot();
  if (weaponisRecharged) StartWeaponRecharge(false);
}

void UniversalWeaponCannonCover::WeaponShoot() {
  UniversalWeaponCannon::WeaponShoot();
  StartRoutine(CloseCover());
}

Routine UniversalWeaponCannonCover::CloseCover() {
  co_await Seconds(waitTimeForCloseCover);
  co_await UntilCoverIsFree();
  Swing(false);
  // Gives the cover time to leave its open position before it is tested for rest.
  co_await Seconds(0.5f);
  co_await UntilSwung();
  coverWorking = isCoverClosing = false;
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponCannonCover::UntilSwung() {
  co_await Covers::UntilSwung(std::span(&cannonCover, 1),
                              [this] { return Covers::IsAtRest(*cannonCover, *coverJoint); });
}

Routine UniversalWeaponCannonCover::UntilCoverIsFree() {
  co_await Until([this] { return Covers::IsFree(*cannonCover); });
}

void UniversalWeaponCannonCover::Swing(bool open) {
  MotorWith(*coverJoint, open ? coverMotorOpenning : coverMotorCloseing);
  isCoverOpening = open;
  isCoverClosing = !open;
}

void UniversalWeaponCannonCover::OnPartFrozen(WeaponPart&) {
  if (cannonCover->IsFrozen()) MotorWith(*coverJoint, Covers::holdingMotor);
}

// Goes on with the swing that the frost held up. Between swings both flags are false, and the
// motor is left as it is.
void UniversalWeaponCannonCover::OnPartUnFrozen(WeaponPart&) {
  if (!cannonCover->IsFrozen() && (isCoverOpening || isCoverClosing)) Swing(isCoverOpening);
}

// Its last life may have ended with the cover open.
void UniversalWeaponCannonCover::Reset() {
  UniversalWeaponCannon::Reset();
  AbandonCycle();
}

void UniversalWeaponCannonCover::StopWeaponRoutines() {
  UniversalWeaponCannon::StopWeaponRoutines();
  AbandonCycle();
}

// A stopped routine can't clear the flags itself, and with coverWorking left true OnFrame would
// never open the cover again. The joint is not there until InitiazileWeapon has run, hence the
// check.
void UniversalWeaponCannonCover::AbandonCycle() {
  if (coverJoint) MotorWith(*coverJoint, coverMotorCloseing);
  coverWorking = isCoverOpening = isCoverClosing = false;
}

void UniversalWeaponCannonCover::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  coverWorking = isCoverOpening = isCoverClosing = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
