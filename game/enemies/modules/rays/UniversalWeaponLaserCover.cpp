/*
 * Runs a laser shot behind covers as a cycle of routines, one started per cover. ActivateLaser
 * starts OpenCover, which turns the hinge motor, waits for the covers and goes over to KeepFiring;
 * once the weapon is recharged or the game has ended, DeactivateLaser starts the closing routines.
 * The routines share coverWorking and isCoverOpening, and the latter holds off a new shot during
 * both swings. InitiazileWeapon has to come first, as it fills the joints and motors that are
 * indexed by cover.
 */
#include "game/enemies/modules/rays/UniversalWeaponLaserCover.h"

#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponLaserCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                 Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponLaser::InitiazileWeapon(controll, stageBase);
  // Emptied first, or a second call with two covers would leave four joints, and AbandonCycle,
  // which walks the joints, would look for motors 2 and 3.
  coverJoints.clear();
  for (const Ref<WeaponPart>& cover : laserCovers) coverJoints.push_back(cover->Get<HingeJoint>());
  coverMotorOpenning = Covers::Motors(coverOpeningSpeed);
  coverMotorCloseing = Covers::Motors(coverClosingSpeed);
}

// It is asked in every frame, also during a shot: one that began anew each time would never end.
void UniversalWeaponLaserCover::ActivateLaser() {
  if (isCoverOpening || isLaserActive) return;
  isLaserActive = isLaserReleased = true;
  if (!object.IsActive()) return;
  for (size_t cover = 0; cover < laserCovers.size(); cover++) {
    StartRoutine(OpenCover(cover));
    baseController->OnWeaponCoverReadyToOpen(*this);
  }
}

Routine UniversalWeaponLaserCover::OpenCover(size_t cover) {
  coverWorking = isCoverOpening = true;
  // With all covers gone there is no swing to wait for, so GetReadyUncovered goes by time, frost
  // and the operator's dance instead.
  if (IsAllCoversDestroyed())
    co_await GetReadyUncovered();
  else
    co_await SwingOpen(cover);
  isCoverOpening = false;
  co_await KeepFiring();
}

Routine UniversalWeaponLaserCover::GetReadyUncovered() {
  co_await Seconds(waitTimeForOpenCover);
  co_await Seconds(waitForShooting);
  co_await While([this] { return launcher->IsFrozen(); });
  co_await While([this] { return !isShootingWhenCharacterFrozen && IsFirstOperatorDancing(); });
  coverWorking = weaponisRecharged = false;
}

Routine UniversalWeaponLaserCover::SwingOpen(size_t cover) {
  // at() throws when the cover has no motor, so a third cover needs a third speed in both lists.
  MotorWith(*coverJoints[cover], coverMotorOpenning.at(cover));
  if (!laserCovers[cover]->IsDestroyed()) {
    SetOperatorRolling(true);
    Covers::PlayOpeningSound(openCoverSound);
  }
  co_await UntilFree(cover);
  co_await Seconds(waitTimeForOpenCover);
  // Asked again, since the cover may have stopped being free during the delay.
  co_await UntilFree(cover);
  co_await While([this] { return launcher->IsFrozen(); });
  co_await Covers::UntilSwung(laserCovers, [this] { return IsAllCoversOpened(); });
  co_await Seconds(waitForShooting);
}

// A shot that frost has cut short is over as well, and the covers shut.
Routine UniversalWeaponLaserCover::KeepFiring() {
  while (isLaserActive && !isDestroyed) {
    if (weaponisRecharged || baseController->IsGameEnded()) {
      DeactivateLaser();
      co_return;
    }
    SetLazer(false);
    co_await Seconds(0.25f);
  }
}

void UniversalWeaponLaserCover::DeactivateLaser() {
  for (size_t cover = 0; cover < laserCovers.size(); cover++) StartRoutine(CloseCover(cover));
  UniversalWeaponLaser::DeactivateLaser();
}

Routine UniversalWeaponLaserCover::CloseCover(size_t cover) {
  // Set before the first wait, so that ActivateLaser is turned away through the delay as well as
  // the swing. With the default half second of delay and the half second after the motor starts,
  // that is at least one second.
  isCoverOpening = true;
  co_await Seconds(delayToClose);
  co_await UntilFree(cover);
  MotorWith(*coverJoints[cover], coverMotorCloseing.at(cover));
  co_await Seconds(0.5f);
  co_await Covers::UntilSwung(laserCovers, [this] { return IsAllCoversClosed(); });
  coverWorking = isCoverOpening = false;
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponLaserCover::UntilFree(size_t cover) {
  co_await Until([this, cover] { return Covers::IsFree(*laserCovers[cover]); });
}

bool UniversalWeaponLaserCover::AreCoversAt(const std::vector<LimitState>& states) const {
  return Covers::AreAllAt(laserCovers, coverJoints, states);
}

bool UniversalWeaponLaserCover::IsAllCoversDestroyed() const { return Covers::AreAllDestroyed(laserCovers); }

void UniversalWeaponLaserCover::Reset() {
  UniversalWeaponLaser::Reset();
  AbandonCycle();
}

void UniversalWeaponLaserCover::StopWeaponRoutines() {
  UniversalWeaponLaser::StopWeaponRoutines();
  AbandonCycle();
}

// Turns the covers to closing without waiting for them, and clears the flags so that the next
// ActivateLaser gets through.
void UniversalWeaponLaserCover::AbandonCycle() {
  for (size_t i = 0; i < coverJoints.size(); i++) MotorWith(*coverJoints[i], coverMotorCloseing.at(i));
  coverWorking = isCoverOpening = isLaserActive = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
