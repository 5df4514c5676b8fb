/*
 * Runs a firing cycle around a group of covers, each with its own joint and pair of motors.
 * OnFrame loads, aims and turns, then starts OpenCover; this waits for the swing, the operators
 * and the extra delay before WeaponShoot fires and starts CloseCover, which begins the recharge
 * when the covers are shut. coverWorking marks the cycle as running, and the two direction flags
 * let a thaw resume a swing. With all covers destroyed, ShootUncovered takes the place of both
 * swings.
 */
#include "game/characters/CharacterBase.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon behind several covers that swing together. It shows itself for a while before it fires.
class UniversalWeaponCannonCoverShootDelay : public UniversalWeaponCannon {
 public:
  std::vector<Ref<WeaponPart>> cannonCovers;
  // In the order of cannonCovers. A list shorter than that one throws at initialization.
  std::vector<float> coversOpeningSpeed, coversClosingSpeed;  // one a cover
  float waitTimeForOpenCover = 1;
  float delayShoot = 0;  // after the covers are open
  SoundName openCoverSound;
  FIELDS(UniversalWeaponCannonCoverShootDelay, UniversalWeaponCannon, cannonCovers, coversOpeningSpeed,
         coversClosingSpeed, waitTimeForOpenCover, delayShoot, openCoverSound)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart&) override;
  void OnPartUnFrozen(WeaponPart&) override;
  void WeaponShoot() override;
  void OnFrame() override;

 protected:
  Routine OpenCover();
  Routine CloseCover();
  bool IsAllCoversDestroyed() const;
  bool IsAllCoversFrozen() const;
  bool IsAllCoversReachLowOrUpperLimit() const;
  bool IsAllCharacterPlayForceAnim() const;  // not when it has none

  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  // These three lists run parallel to cannonCovers and are filled together; Swing reads them by
  // the same index.
  std::vector<Ref<HingeJoint>> coversJoint;
  std::vector<JointMotor> coversMotorOpenning, coversMotorCloseing;

 private:
  bool MayWork();
  // One cover that isn't frozen is enough: with two of three frozen the cycle goes on, with all
  // three it waits, unless all are destroyed.
  bool AreCoversFree() const { return !IsAllCoversFrozen() || IsAllCoversDestroyed(); }
  Routine ShootUncovered();
  Routine UntilCoversAreFree();
  Routine UntilAnyOperatorWorks();
  void Swing(bool open);
  void AbandonCycle();
};

void UniversalWeaponCannonCoverShootDelay::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                            Ref<IUniversalWeaponBase> stageBase) {
  constexpr float torque = 70000;
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  // Starts after the joints already held, so a repeated call adds no cover twice: with 3 covers
  // and 3 joints the loop doesn't run.
  for (size_t i = coversJoint.size(); i < cannonCovers.size(); i++) {
    coversJoint.push_back(cannonCovers[i]->Get<HingeJoint>());
    coversMotorOpenning.push_back({coversOpeningSpeed.at(i), torque});
    coversMotorCloseing.push_back({coversClosingSpeed.at(i), torque});
  }
}

// It turns to its next aim while the covers are still closing.
void UniversalWeaponCannonCoverShootDelay::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  if (!loadedProjectile) return LoadProjectileToWeapon();
  // The exchange returns the old value, so the aim is drawn in one frame, and turning begins in
  // the next.
  if (!std::exchange(weaponAimingStarted, true)) return DrawAim();
  if (!CheckCannonRotation() && !shootWithoutRotation) return TurnLauncherBy(2.5f);
  // Turning is allowed during a cycle, opening is not; this check keeps one cycle from overlapping
  // another.
  if (!coverWorking) StartRoutine(OpenCover());
}

bool UniversalWeaponCannonCoverShootDelay::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (IsWeaponOverSideScreen(*launcher) || !weaponIsActive || !weaponisRecharged) return false;
  if (IsLauncherFrozen() || !AreCoversFree()) return false;
  return isShootingWhenCharacterFrozen || (!IsFirstOperatorFrozen() && !IsAnyOperatorDancing());
}

Routine UniversalWeaponCannonCoverShootDelay::OpenCover() {
  coverWorking = true;
  if (IsAllCoversDestroyed()) {
    co_await ShootUncovered();
    co_return;
  }
  SetOperatorRolling(true);
  Swing(true);
  Covers::PlayOpeningSound(openCoverSound);
  co_await UntilCoversAreFree();
  co_await Seconds(waitTimeForOpenCover);
  // The covers may have frozen again during the wait, so they are asked once more before the shot.
  co_await UntilCoversAreFree();
  co_await While([this] { return IsLauncherFrozen(); });
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversReachLowOrUpperLimit(); });
  co_await UntilAnyOperatorWorks();
  co_await Seconds(delayShoot);
  // The opening is over; a thaw after this point must not push the covers open again.
  isCoverOpening = false;
  WeaponShoot();
}

// The cycle lasts through the delay, or the next frame would begin a second one.
Routine UniversalWeaponCannonCoverShootDelay::ShootUncovered() {
  co_await Seconds(2 * waitTimeForOpenCover);
  co_await UntilAnyOperatorWorks();
  co_await Seconds(delayShoot);
  // Cleared by hand, since CloseCover doesn't run on this path: the shot goes to the base class
  // and not through the override. With waitTimeForOpenCover at 1 and delayShoot at 0.5, it comes
  // after at least 2.5 seconds.
  coverWorking = false;
  UniversalWeaponCannon::WeaponShoot();
  // Needed only if the shot itself left the weapon marked as recharged.
  if (weaponisRecharged) StartWeaponRecharge(false);
}

void UniversalWeaponCannonCoverShootDelay::WeaponShoot() {
  UniversalWeaponCannon::WeaponShoot();
  StartRoutine(CloseCover());
}

Routine UniversalWeaponCannonCoverShootDelay::CloseCover() {
  co_await Seconds(0.5f);
  co_await UntilCoversAreFree();
  co_await UntilAnyOperatorWorks();
  Swing(false);
  co_await UntilCoversAreFree();
  // Gives the covers time to leave their open position, or the test for rest could pass before
  // they have moved.
  co_await Seconds(0.5f);
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversReachLowOrUpperLimit(); });
  co_await UntilAnyOperatorWorks();
  // The flags go down before the recharge starts, so the next cycle finds none running.
  coverWorking = isCoverClosing = false;
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponCannonCoverShootDelay::UntilCoversAreFree() {
  co_await Until([this] { return AreCoversFree(); });
}

Routine UniversalWeaponCannonCoverShootDelay::UntilAnyOperatorWorks() {
  co_await While([this] { return IsAllCharacterPlayForceAnim(); });
}

// Sets exactly one of the two direction flags, which OnPartUnFrozen later reads to repeat the same
// swing.
void UniversalWeaponCannonCoverShootDelay::Swing(bool open) {
  for (size_t i = 0; i < coversJoint.size(); i++)
    MotorWith(*coversJoint[i], open ? coversMotorOpenning[i] : coversMotorCloseing[i]);
  isCoverOpening = open;
  isCoverClosing = !open;
}

bool UniversalWeaponCannonCoverShootDelay::IsAllCoversDestroyed() const {
  return Covers::AreAllDestroyed(cannonCovers);
}

bool UniversalWeaponCannonCoverShootDelay::IsAllCoversFrozen() const { return Covers::AreAllFrozen(cannonCovers); }

bool UniversalWeaponCannonCoverShootDelay::IsAllCoversReachLowOrUpperLimit() const {
  return Covers::AreAllAtRest(cannonCovers, coversJoint);
}

// On an empty list all_of is true, so without the first check a cannon with no operators would
// wait forever. A null entry makes the answer false and so ends the wait as well.
bool UniversalWeaponCannonCoverShootDelay::IsAllCharacterPlayForceAnim() const {
  return !weaponCharacters.empty() &&
         std::ranges::all_of(weaponCharacters, [](const auto& one) { return one && one->IsPlayingForcedAnim(); });
}

// The covers swing together, so a single frozen one doesn't stop the motors; they hold once the
// last one is frozen.
void UniversalWeaponCannonCoverShootDelay::OnPartFrozen(WeaponPart&) {
  if (!IsAllCoversFrozen()) return;
  for (const Ref<HingeJoint>& joint : coversJoint) MotorWith(*joint, Covers::holdingMotor);
}

void UniversalWeaponCannonCoverShootDelay::OnPartUnFrozen(WeaponPart&) {
  if (!IsAllCoversFrozen() && (isCoverOpening || isCoverClosing)) Swing(isCoverOpening);
}

// Its last life may have ended with the covers open.
void UniversalWeaponCannonCoverShootDelay::Reset() {
  UniversalWeaponCannon::Reset();
  AbandonCycle();
}

void UniversalWeaponCannonCoverShootDelay::StopWeaponRoutines() {
  UniversalWeaponCannon::StopWeaponRoutines();
  AbandonCycle();
}

// A stopped routine leaves its flags as they were, and a coverWorking still true would block each
// later cycle. Swing marks the covers as closing, so that flag is cleared after it.
void UniversalWeaponCannonCoverShootDelay::AbandonCycle() {
  Swing(false);
  coverWorking = isCoverClosing = false;
}

// With the direction flags down, a cover that thaws later doesn't start to swing again.
void UniversalWeaponCannonCoverShootDelay::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  coverWorking = isCoverOpening = isCoverClosing = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
