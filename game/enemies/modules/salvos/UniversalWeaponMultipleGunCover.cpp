/*
 * Runs a cycle of opening covers, firing a queue and closing the covers again. OnFrame aims once,
 * turns the guns and, when they are on target, starts OpenCover, which waits for the covers,
 * starts the queue and hands over to CloseCover. The queue and the closing then run side by side,
 * and the recharge begins once the covers are shut. Three flags record the stage, so that a freeze
 * can hold the covers and a thaw can resume the right movement.
 */
#include "game/combat/part/IUniversalPart.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/ShotEffect.h"
#include "game/enemies/modules/salvos/GunRow.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A row of guns behind covers, which open before a queue and are already closing while it is fired.
class UniversalWeaponMultipleGunCover : public GunRow {
 public:
  int maxCounterShoot = 1;                                    // shots in a queue
  // Matched to cannonCovers by position. A list with too few speeds shows up as an exception from
  // motors.at in Drive.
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

  // coverWorking spans the whole cycle and keeps OnFrame from starting a second one. The other two
  // tell OnPartUnFrozen which motors to set again.
  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  std::vector<Ref<HingeJoint>> coversJoint;
  std::vector<JointMotor> coversMotorOpenning, coversMotorCloseing;
};

void UniversalWeaponMultipleGunCover::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                       Ref<IUniversalWeaponBase> stageBase) {
  GunRow::InitiazileWeapon(controll, stageBase);
  // Emptied first, so that a repeated call doesn't list each joint twice and put the joints out of
  // step with the motors.
  coversJoint.clear();
  for (const Ref<WeaponPart>& cover : cannonCovers) coversJoint.push_back(cover->Get<HingeJoint>());
  coversMotorOpenning = Covers::Motors(coversOpeningSpeed);
  coversMotorCloseing = Covers::Motors(coversClosingSpeed);
}

void UniversalWeaponMultipleGunCover::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  if (!loadedProjectile) return LoadProjectileToWeapon();
  // The first pass only works out the aim; turning and firing wait for a later frame.
  if (!std::exchange(weaponAimingStarted, true)) {
    GetCannonAimingDistance();
    GetCannonShootForce();
    SetCharacterAnimationTime();
  } else if (CheckCannonRotation() || shootWithoutRotation) {
    if (!coverWorking) StartRoutine(OpenCover());
  } else if (Time::scale != 0) {
    for (const Ref<WeaponPart>& gun : gunsParts)
      if (!gun->IsDestroyed()) TurnGun(*gun, 1.75f);
  }
}

bool UniversalWeaponMultipleGunCover::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (IsWeaponOverSideScreen(*launcher) || !weaponIsActive || !weaponisRecharged || IsAnyCoverFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

Transform& UniversalWeaponMultipleGunCover::LauncherPlace() const {
  // A cast across from the interface to the component behind it. As a reference cast it throws if
  // the part is no Component.
  return dynamic_cast<Component&>(*launcherPart).transform;
}

// A broken gun turns no more, so it can't speak for the others.
bool UniversalWeaponMultipleGunCover::CheckCannonRotation() {
  if (!launcherPart) return false;
  auto offAim = [this](const Transform& gun) { return std::fabs(DeltaAngle(gun.LocalAngle(), cannonRotationAngle)); };
  // A standing launcher must be within 0.1 of the aim: for 30, an angle of 30.05 will do and 30.2
  // won't. Once it is broken, the last unbroken gun decides, and 5 is near enough. With no gun
  // left the answer is no.
  if (!launcherPart->IsDestroyed()) return offAim(LauncherPlace()) < 0.1f;
  auto last = std::find_if(gunsParts.rbegin(), gunsParts.rend(), [](const auto& gun) { return !gun->IsDestroyed(); });
  return last != gunsParts.rend() && offAim((*last)->transform) < 5;
}

Routine UniversalWeaponMultipleGunCover::OpenCover() {
  SetOperatorRolling(true);
  Drive(coversMotorOpenning);
  coverWorking = isCoverOpening = true;
  isCoverClosing = false;
  Covers::PlayOpeningSound(openCoverSound);
  co_await UntilCoversThaw();
  co_await Seconds(waitTimeForOpenCover);
  // Asked again, because a cover may have frozen during the wait.
  co_await UntilCoversThaw();
  co_await Until([this] { return !IsLauncherFrozen(); });
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversReachLowOrUpperLimit(); });
  isCoverOpening = false;
  WeaponShoot();
  // Not awaited, and neither is the queue, so the covers start to close while the guns still fire.
  // coverWorking stays set until CloseCover is through.
  StartRoutine(CloseCover());
}

Routine UniversalWeaponMultipleGunCover::CloseCover() {
  co_await UntilCoversThaw();
  Drive(coversMotorCloseing);
  isCoverOpening = false;
  isCoverClosing = true;
  // The covers have only just been found at rest. Without this pause the next test could pass
  // before they have begun to move.
  co_await Seconds(0.5f);
  co_await Covers::UntilSwung(cannonCovers, [this] { return IsAllCoversReachLowOrUpperLimit(); });
  coverWorking = isCoverClosing = false;
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
}

Routine UniversalWeaponMultipleGunCover::QueueShooting() {
  // These are shots for the whole row, not for each gun. A gun that is out uses up one of them and
  // its delay.
  for (int shots = maxCounterShoot; shots > 0 && !isDestroyed; shots--) {
    if (!IsGunOut()) {
      if (!loadedProjectile) LoadProjectileToWeapon();
      PlayShootEffect();
      UniversalWeaponCannon::WeaponShoot();
      shootWithoutRotation = true;
      PlayShotSound();
    }
    NextGun();
    co_await Seconds(delayBetweenShots);
  }
  EndQueue();
}

void UniversalWeaponMultipleGunCover::PlayShootEffect() {
  if (!isShootEffectEnabled || isDestroyed) return;
  // The offset is added before the sign is turned: 30 with an offset of 10 gives 40, or -40 when
  // inverted.
  float angle = LauncherPlace().Angle() + effectAngleOffset;
  PlayShotEffect(effectShootType, *porjectilesPos[index], LauncherPlace(), isShootEffectAsChild,
                 isInvertAngleEffect ? -angle : angle);
}

Routine UniversalWeaponMultipleGunCover::UntilCoversThaw() {
  co_await While([this] { return IsAnyCoverFrozen(); });
}

void UniversalWeaponMultipleGunCover::Drive(const std::vector<JointMotor>& motors) {
  for (size_t i = 0; i < coversJoint.size(); i++) MotorWith(*coversJoint[i], motors.at(i));
}

bool UniversalWeaponMultipleGunCover::IsAllCoversDestroyed() const { return Covers::AreAllDestroyed(cannonCovers); }

bool UniversalWeaponMultipleGunCover::IsAnyCoverFrozen() const {
  return std::ranges::any_of(cannonCovers, [](const auto& cover) { return cover && !Covers::IsFree(*cover); });
}

bool UniversalWeaponMultipleGunCover::IsAllCoversReachLowOrUpperLimit() const {
  return Covers::AreAllAtRest(cannonCovers, coversJoint);
}

void UniversalWeaponMultipleGunCover::OnPartFrozen(WeaponPart&) {
  // One frozen cover holds them all, so that they stay in step. A frozen part that is no cover
  // leaves the motors alone.
  if (IsAnyCoverFrozen()) Drive(std::vector(coversJoint.size(), Covers::holdingMotor));
}

void UniversalWeaponMultipleGunCover::OnPartUnFrozen(WeaponPart&) {
  if (!IsLauncherFrozen()) ChooseLauncher();
  // While another cover is still frozen the holding motors stay; the last thaw sets things going
  // again.
  if (IsAnyCoverFrozen()) return;
  if (isCoverClosing) return Drive(coversMotorCloseing);
  if (isCoverOpening) return Drive(coversMotorOpenning);
  StartWeaponRecharge(false);
}

// One that is still frozen comes first, and so holds up the recharge.
void UniversalWeaponMultipleGunCover::ChooseLauncher() {
  std::vector<Ref<WeaponPart>> standing = launchers;
  std::erase_if(standing, [](const auto& part) { return !part || part->IsDestroyed(); });
  // Stable, so the order of launchers decides among equals: whole A, frozen B and frozen C become
  // B, C, A, and B is taken. If none is standing, the former launcherPart stays.
  std::ranges::stable_partition(standing, [](const auto& part) { return part->IsFrozen(); });
  if (!standing.empty()) launcherPart = standing.front()->Get<IUniversalPart>();
}

void UniversalWeaponMultipleGunCover::Reset() {
  GunRow::Reset();
  AbandonCycle();
}

void UniversalWeaponMultipleGunCover::StopWeaponRoutines() {
  GunRow::StopWeaponRoutines();
  AbandonCycle();
}

void UniversalWeaponMultipleGunCover::AbandonCycle() {
  // Does nothing before InitiazileWeapon has run, as there are no joints yet.
  Drive(coversMotorCloseing);
  // If coverWorking stayed set, OnFrame would start no further cycle.
  coverWorking = isCoverOpening = isCoverClosing = false;
}

void UniversalWeaponMultipleGunCover::WeaponDestroyed() {
  GunRow::WeaponDestroyed();
  // With both movement flags down, a later thaw sets neither the opening nor the closing motors.
  coverWorking = isCoverOpening = isCoverClosing = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
