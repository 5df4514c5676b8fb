/*
 * Runs a firing cycle around a hatch. OnFrame loads a shell, draws the aim, turns the launcher and
 * then starts OpenCover, which swings the hatch open, waits and shoots. WeaponShoot in turn starts
 * CloseCover, which shuts the hatch and begins the recharge. The flag coverWorking stays true from
 * opening to closing and keeps a second cycle from starting; AbandonCycle clears it when the
 * weapon is reset or stopped.
 */
#include "game/enemies/modules/mortars/UniversalWeaponMortarCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/modules/Covers.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponMortarCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                  Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponMortar::InitiazileWeapon(controll, stageBase);
  coverJoint = cannonCover->Get<HingeJoint>();
  coverMotorOpenning = {coverOpeningSpeed, Covers::motorTorque};
  coverMotorCloseing = {coverClosingSpeed, Covers::motorTorque};
}

void UniversalWeaponMortarCover::OnFrame() {
  if (!MayWork()) return;
  if (!loadedProjectile) return LoadProjectileToWeapon();
  // The exchange returns the old flag, so the aim is drawn once for each shot; the base
  // WeaponShoot clears it again.
  if (!std::exchange(weaponAimingStarted, true)) return DrawAim();
  if (!CheckCannonRotation() && !shootWithoutRotation) return TurnLauncherBy(0.75f);
  if (!coverWorking) StartRoutine(OpenCover());
}

bool UniversalWeaponMortarCover::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded()) return false;
  if (launcherPart && launcherPart->IsDestroyed()) {
    WeaponDestroyed();
    EscapeCharacter();
    return false;
  }
  if (!weaponIsActive || !weaponisRecharged || !Covers::IsFree(*cannonCover) || IsLauncherFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

void UniversalWeaponMortarCover::OpenCowerAndShoot() {
  if (!loadedProjectile) LoadProjectileToWeapon();
  // This path skips DrawAim and the turning in OnFrame, so it sets the force itself.
  GetCannonShootForce();
  if (!coverWorking) StartRoutine(OpenCover());
}

Routine UniversalWeaponMortarCover::OpenCover() {
  if (cannonCover->IsDestroyed()) {
    // With the hatch gone there is nothing to open or shut. The base version is called by name
    // because this class's own would start CloseCover, and the recharge that CloseCover would have
    // begun is started here.
    UniversalWeaponMortar::WeaponShoot();
    StartWeaponRecharge(false);
    co_return;
  }
  PoseOperator("isRoll", true);
  PoseOperator("isShooting", false);
  coverWorking = true;
  MotorWith(*coverJoint, coverMotorOpenning);
  co_await UntilCoverIsFree();
  PoseOperator("isShooting", true);
  co_await Seconds(1);
  // Checked again, since the hatch may have stopped being free during that second.
  co_await UntilCoverIsFree();
  WeaponShoot();
}

void UniversalWeaponMortarCover::WeaponShoot() {
  UniversalWeaponMortar::WeaponShoot();
  StartRoutine(CloseCover());
}

Routine UniversalWeaponMortarCover::CloseCover() {
  co_await Seconds(0.5f);
  co_await UntilCoverIsFree();
  MotorWith(*coverJoint, coverMotorCloseing);
  co_await UntilCoverIsFree();
  co_await While([this] { return IsLauncherFrozen(); });
  co_await Seconds(0.5f);
  // Cleared only at the end, so that no new opening can fight the closing motor.
  coverWorking = false;
  PoseOperator("isRoll", false);
  PoseOperator("isShooting", false);
  StartWeaponRecharge(false);
}

Routine UniversalWeaponMortarCover::UntilCoverIsFree() {
  co_await Until([this] { return Covers::IsFree(*cannonCover); });
}

void UniversalWeaponMortarCover::PoseOperator(const std::string& parameter, bool on) const {
  if (Ref<Animator> animator = FirstOperatorAnimator()) Helper::SetAnimBoolState(*animator, parameter, on);
}

// Its last life may have ended with the hatch open.
void UniversalWeaponMortarCover::Reset() {
  UniversalWeaponMortar::Reset();
  AbandonCycle();
}

void UniversalWeaponMortarCover::StopWeaponRoutines() {
  UniversalWeaponMortar::StopWeaponRoutines();
  AbandonCycle();
}

void UniversalWeaponMortarCover::AbandonCycle() {
  // The joint is unset until InitiazileWeapon has run, hence the test.
  if (coverJoint) MotorWith(*coverJoint, coverMotorCloseing);
  coverWorking = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
