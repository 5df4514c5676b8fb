/*
 * Adds covers to the catapult, which must swing open before the spoon may throw. OnFrame takes the
 * place of the catapult's own: it loads and aims in the same way, but then starts an OpenCover
 * routine for each cover instead of the throw. When the covers stand open these routines call
 * WeaponShoot, which starts the inherited SpoonShooting and, beside it, the routines that close
 * the covers. The flag coverWorking spans the cycle from opening to closed and keeps OnFrame from
 * starting another.
 */
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

// A catapult below covers, which swing open for each throw.
class UniversalWeaponCatapultCover : public UniversalWeaponCatapult {
 public:
  // Entry i belongs to cover i, as in the other lists. InitializeCovers throws if a cover has no
  // entry here, so more than two covers need longer lists.
  std::vector<float> coverOpeningSpeed{100, -100}, coverClosingSpeed{-200, 200};  // one a cover
  // The wait before closing runs from the start of the swing, not from the moment the projectile
  // leaves.
  float waitTimeForOpenCover = 1, waitTimeForCloseCover = 0.5f;
  SoundName openCoverSound;
  std::vector<Ref<WeaponPart>> covers;
  std::vector<LimitState> coversOpenedState, coversClosedState;  // where each hinge then rests
  FIELDS(UniversalWeaponCatapultCover, UniversalWeaponCatapult, coverOpeningSpeed, coverClosingSpeed,
         waitTimeForOpenCover, waitTimeForCloseCover, openCoverSound, covers, coversOpenedState, coversClosedState)

  bool IsAllCoversOpened() const { return AreCoversAt(coversOpenedState); }
  bool IsAllCoversClosed() const { return AreCoversAt(coversClosedState); }
  bool IsAllCoversDestroyed() const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponShoot() override;
  void ManualWeaponShoot() override {}  // the throw that fired it is under way, and closes the covers
  void OnFrame() override;

 private:
  void InitializeCovers();
  bool MayOpen();
  Routine OpenCover(size_t coverIndex);
  Routine ThrowUncovered();
  Routine CloseCover(size_t coverIndex);
  Routine UntilFree(size_t coverIndex);
  bool AreCoversAt(const std::vector<LimitState>& states) const;
  void AbandonCycle();

  bool coverWorking = false;
  std::vector<Ref<HingeJoint>> coverJoints;
  std::vector<JointMotor> coverMotorOpenning, coverMotorCloseing;
};

void UniversalWeaponCatapultCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                    Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCatapult::InitiazileWeapon(controll, stageBase);
  InitializeCovers();
}

void UniversalWeaponCatapultCover::InitializeCovers() {
  // Covers that already have a joint are passed over, so a repeated call adds no duplicates.
  for (size_t i = coverJoints.size(); i < covers.size(); i++) {
    coverJoints.push_back(covers[i]->Get<HingeJoint>());
    coverMotorOpenning.push_back({coverOpeningSpeed.at(i), Covers::motorTorque});
    coverMotorCloseing.push_back({coverClosingSpeed.at(i), Covers::motorTorque});
  }
}

void UniversalWeaponCatapultCover::OnFrame() {
  if (!MayOpen()) return;
  DampSpoonAtLimit();
  if (!weaponisRecharged || weaponSpoon->transform.Position().y >= InfoGameplayController::instance->VerticalExtend())
    return;
  if (!IsUnitInView(horizontalExtendRight)) return;
  if (!loadedProjectile) return LoadProjectileToWeapon();
  // SpoonShooting clears spoonAimingStarted while the covers may still be closing; without this
  // test a new aim could be drawn too early.
  if (coverWorking) return;
  if (!std::exchange(spoonAimingStarted, true)) {
    GetNextSpoonDistance();
    return SetCharacterAnimation();
  }
  // The throw is started from a cover's routine, so an empty list would load and aim but not
  // throw.
  for (size_t i = 0; i < covers.size(); i++) {
    StartRoutine(OpenCover(i));
    baseController->OnWeaponCoverReadyToOpen(*this);
  }
}

bool UniversalWeaponCatapultCover::MayOpen() {
  if (!baseController || IsUnitInBubble() || CheckLauncherDestroyed() || IsWeaponOverSideScreen(weaponSpoon->object))
    return false;
  if (isDestroyed || baseController->IsGameEnded() || weaponSpoon->IsFrozen()) return false;
  if (!std::ranges::all_of(covers, [](const auto& cover) { return Covers::IsFree(*cover); })) return false;
  if (isShootingWhenCharacterFrozen) return true;
  return !IsFirstOperatorFrozen() && (isShootingWhenCharacterDancing || !IsAnyOperatorDancing());
}

Routine UniversalWeaponCatapultCover::OpenCover(size_t coverIndex) {
  // Once no cover is left, the routine of each one takes this way, and the test of throwRoutine in
  // WeaponShoot keeps them to a single throw.
  if (IsAllCoversDestroyed()) {
    co_await ThrowUncovered();
    co_return;
  }
  if (covers[coverIndex]->IsDestroyed()) co_return;
  SetOperatorRolling(true);
  coverWorking = true;
  MotorWith(*coverJoints[coverIndex], coverMotorOpenning[coverIndex]);
  Covers::PlayOpeningSound(openCoverSound);
  co_await UntilFree(coverIndex);
  co_await Seconds(waitTimeForOpenCover);
  // Tested again because the cover may have stopped being free during the timed wait.
  co_await UntilFree(coverIndex);
  co_await UntilSpoonThaws();
  co_await Covers::UntilSwung(covers, [this] { return IsAllCoversOpened(); });
  WeaponShoot();
}

Routine UniversalWeaponCatapultCover::ThrowUncovered() {
  coverWorking = true;
  // Stands in for the opening: 2 seconds at the default of 1.
  co_await Seconds(2 * waitTimeForOpenCover);
  co_await UntilSpoonThaws();
  co_await While([this] { return !isShootingWhenCharacterFrozen && IsFirstOperatorDancing(); });
  coverWorking = false;
  WeaponShoot();
  // The spoon has yet to swing and coverWorking is already cleared, so without this OnFrame could
  // begin another cycle before SpoonShoot clears the flag.
  weaponisRecharged = false;
}

void UniversalWeaponCatapultCover::WeaponShoot() {
  // Each opening routine ends in this call. With two covers the first call starts the throw, and
  // the second finds the handle taken.
  if (!throwRoutine) throwRoutine = StartRoutine(SpoonShooting());
  for (size_t i = 0; i < covers.size(); i++) StartRoutine(CloseCover(i));
}

Routine UniversalWeaponCatapultCover::CloseCover(size_t coverIndex) {
  co_await Seconds(waitTimeForCloseCover);
  co_await UntilFree(coverIndex);
  MotorWith(*coverJoints[coverIndex], coverMotorCloseing[coverIndex]);
  co_await Seconds(0.5f);
  co_await Covers::UntilSwung(covers, [this] { return IsAllCoversClosed(); });
  // Waits for all the covers, not just this one, so that none is told to open while another is
  // still closing.
  coverWorking = false;
  // SpoonShooting asks for the recharge as well; whichever comes first starts it, and requests
  // made while it runs are dropped.
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponCatapultCover::UntilFree(size_t coverIndex) {
  co_await Until([this, coverIndex] { return Covers::IsFree(*covers[coverIndex]); });
}

bool UniversalWeaponCatapultCover::AreCoversAt(const std::vector<LimitState>& states) const {
  return Covers::AreAllAt(covers, coverJoints, states);
}

bool UniversalWeaponCatapultCover::IsAllCoversDestroyed() const { return Covers::AreAllDestroyed(covers); }

// A cover that stood in frost may have fallen asleep under its motor.
void UniversalWeaponCatapultCover::OnPartUnFrozen(WeaponPart&) {
  for (const Ref<WeaponPart>& cover : covers) cover->GetRigidbody()->WakeUp();
}

void UniversalWeaponCatapultCover::Reset() {
  UniversalWeaponCatapult::Reset();
  AbandonCycle();
}

void UniversalWeaponCatapultCover::StopWeaponRoutines() {
  UniversalWeaponCatapult::StopWeaponRoutines();
  AbandonCycle();
}

void UniversalWeaponCatapultCover::AbandonCycle() {
  // Drives the covers shut without waiting for them. Before InitiazileWeapon there are no joints,
  // and the loop does nothing.
  for (size_t i = 0; i < coverJoints.size(); i++) MotorWith(*coverJoints[i], coverMotorCloseing[i]);
  coverWorking = false;
}

void UniversalWeaponCatapultCover::WeaponDestroyed() {
  UniversalWeaponCatapult::WeaponDestroyed();
  // Unlike AbandonCycle, this leaves the cover motors as they are.
  coverWorking = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
