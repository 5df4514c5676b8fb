/*
 * Releases units from behind doors, one opening cycle at a time. On a frame when the module may
 * work and there is room for another unit, the covers are driven open, the base class is asked for
 * the unit, and a second routine shuts them after a pause. coverWorking stays set through that
 * cycle and keeps the next from starting. Covers, joints, speeds and motors are parallel lists, so
 * one index means the same door in each.
 */
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnitCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponSpawnUnitCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                     Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponSpawnUnit::InitiazileWeapon(controll, stageBase);
  // Emptied first, so that a repeated initialisation keeps both lists in step with covers. Each
  // gets one entry a cover, and Drive picks the hinge where there is one.
  coversJoint.clear();
  sliderCoversJoint.clear();
  for (const Ref<WeaponPart>& cover : covers) {
    coversJoint.push_back(cover->Get<HingeJoint>());
    sliderCoversJoint.push_back(cover->Get<SliderJoint>());
  }
  coversMotorOpenning = Covers::Motors(openingCoverSpeed);
  coversMotorCloseing = Covers::Motors(closingCoverSpeed);
}

// Its last life may have ended with the covers open.
void UniversalWeaponSpawnUnitCover::StartWeaponShooting(bool isFast) {
  UniversalWeaponSpawnUnit::StartWeaponShooting(isFast);
  coverRoutine.Stop();
  Drive(coversMotorCloseing);
  coverWorking = false;
}

void UniversalWeaponSpawnUnitCover::WeaponDestroyed() {
  UniversalWeaponSpawnUnit::WeaponDestroyed();
  coverRoutine.Stop();
  coverWorking = false;
}

void UniversalWeaponSpawnUnitCover::OnFrame() {
  // If aiming has not started yet, this frame only marks it as started; the doors can move on a
  // later one.
  if (!MayWork() || !std::exchange(weaponAimingStarted, true)) return;
  if (CountActiveUnits() >= maxCountOnScreen || coverWorking) return;
  // With no cover left there is nothing to open, so the unit is ordered without a cycle.
  if (IsAllCoversDestroyed()) return Shoot();
  coverRoutine.Stop();
  coverRoutine = StartRoutine(OpenCover());
}

// More than a query: a destroyed launcher ends the module here. That is tested before activity and
// recharge, so it is noticed while the module is idle too.
bool UniversalWeaponSpawnUnitCover::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded()) return false;
  if (std::ranges::any_of(Launchers, [](const auto& part) { return part->IsDestroyed(); })) {
    WeaponDestroyed();
    EscapeCharacter();
    return false;
  }
  if (!weaponIsActive || !weaponisRecharged || !AreCoversFree() || IsAtLeastOneLaunchersFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

Routine UniversalWeaponSpawnUnitCover::OpenCover() {
  coverWorking = true;
  Drive(coversMotorOpenning);
  Covers::PlayOpeningSound(openCoverSound);
  co_await Covers::UntilSwung(covers, [this] { return IsAllCoversOpened(); });
  co_await Until([this] { return AreCoversFree(); });
  co_await Until([this] { return !IsAtLeastOneLaunchersFrozen() || IsAllCoversDestroyed(); });
  Shoot();
  StartRoutine(CloseCover());
}

Routine UniversalWeaponSpawnUnitCover::CloseCover() {
  co_await Seconds(waitForUnitMovingTimeBeforeClose);
  co_await Until([this] { return AreCoversFree(); });
  Drive(coversMotorCloseing);
  // Time for the doors to shut before another cycle may begin. With the default pause of 1.5
  // seconds, at least 2 pass between the order and the next opening.
  co_await Seconds(0.5f);
  coverWorking = false;
}

void UniversalWeaponSpawnUnitCover::Drive(const std::vector<JointMotor>& motors) {
  for (size_t i = 0; i < coversJoint.size(); i++) {
    if (coversJoint[i]) {
      MotorWith(*coversJoint[i], motors.at(i));
    } else {
      sliderCoversJoint[i]->motor = motors.at(i);
      sliderCoversJoint[i]->useMotor = true;
    }
  }
}

// The sign of the opening speed tells which limit means open: at 40 it is the upper one, at -40
// the lower. A destroyed cover counts as open, or the wait in OpenCover could hang on it.
bool UniversalWeaponSpawnUnitCover::IsOpen(size_t cover) const {
  if (covers[cover]->IsDestroyed()) return true;
  LimitState state = coversJoint[cover] ? coversJoint[cover]->AtLimit() : sliderCoversJoint[cover]->AtLimit();
  return state == (openingCoverSpeed[cover] > 0 ? LimitState::Upper : LimitState::Lower);
}

bool UniversalWeaponSpawnUnitCover::IsAllCoversOpened() const {
  for (size_t i = 0; i < covers.size(); i++)
    if (!IsOpen(i)) return false;
  return true;
}

bool UniversalWeaponSpawnUnitCover::IsAllCoversDestroyed() const { return Covers::AreAllDestroyed(covers); }

bool UniversalWeaponSpawnUnitCover::IsAllCoversFrozen() const { return Covers::AreAllFrozen(covers); }

}  // namespace Logic::Weapon::UniversalWeapon
