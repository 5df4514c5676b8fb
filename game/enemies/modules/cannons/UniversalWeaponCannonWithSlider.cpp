/*
 * Fires a cannon from behind shutters moved by motors on slider joints. OnFrame loads, draws an
 * aim and turns the launcher, then hands over to a chain of routines: OpenCover slides the
 * shutters apart and calls WeaponShoot, which starts CloseCover, and that begins the recharge.
 * sliderWorking keeps OnFrame from starting a second chain meanwhile. Freezing a shutter swaps the
 * motors for a holding one and thawing resumes the slide, while the routines wait it out. With all
 * the shutters destroyed, a simpler routine shoots without them.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon behind shutters, which slide apart for each shot.
class UniversalWeaponCannonWithSlider : public UniversalWeaponCannon {
 public:
  // The signs set the direction: positive opens, negative closes.
  float sliderOpeningSpeed = 100, sliderClosingSpeed = -200;
  float sliderMotor = 20000;  // the force of both motors
  float waitTimeForOpenSlider = 1, waitTimeForCloseSlider = 0.5f;
  SoundName openSliderSound;
  Ref<ParticleSystem> closingParticle;
  std::vector<Ref<WeaponPart>> cannonSliders;
  FIELDS(UniversalWeaponCannonWithSlider, UniversalWeaponCannon, sliderOpeningSpeed, sliderClosingSpeed, sliderMotor,
         waitTimeForOpenSlider, waitTimeForCloseSlider, openSliderSound, closingParticle, cannonSliders)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponShooting() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void CharacterKilled() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponShoot() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine OpenCover();
  Routine ShootUncovered();
  Routine CloseCover();
  Routine UntilSlidersAreFree();
  Routine UntilAtRest(size_t slider);
  void ShowFreshProjectile();
  void ClearProjectilesNearMechanism() const;
  void Slide(bool open);
  void SetSliderMotor(JointMotor motor) const;
  void SetOperatorShooting(bool isShoot) const;
  void AbandonCycle();
  bool IsAllPartDestroyed() const;
  bool IsAnySliderFrozen() const;
  bool IsAnySliderDestroyed() const;

  // sliderWorking spans the cycle from OpenCover to the end of closing. The other two name the
  // slide under way, so that a thaw can resume it; between the shot and the closing both are
  // false.
  bool sliderWorking = false, isSliderOpening = false, isSliderClosing = false;
  std::vector<Ref<SliderJoint>> sliderJoints;
  JointMotor sliderMotorOpenning, sliderMotorCloseing;
  Ref<CapsuleCollider> clearZoneCollider;
};

void UniversalWeaponCannonWithSlider::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                       Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  // Initialising again must not double the list. Its order is that of cannonSliders.
  sliderJoints.clear();
  for (const Ref<WeaponPart>& slider : cannonSliders) sliderJoints.push_back(slider->Get<SliderJoint>());
  sliderMotorOpenning = {sliderOpeningSpeed, sliderMotor};
  sliderMotorCloseing = {sliderClosingSpeed, sliderMotor};
  SetSliderMotor(sliderMotorCloseing);
  clearZoneCollider = launcher->GetBelow<CapsuleCollider>();
}

void UniversalWeaponCannonWithSlider::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (sliderWorking) return;
  // Draws the aim on the first frame and sets the flag, so turning starts on the frame after.
  if (!std::exchange(weaponAimingStarted, true))
    DrawAim();
  else if (CheckCannonRotation() || shootWithoutRotation)
    StartRoutine(OpenCover());
  else
    TurnLauncherBy(0.75f);
}

bool UniversalWeaponCannonWithSlider::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (IsStoppedByCrewDeath() || IsWeaponOverSideScreen(*launcher) || !weaponIsActive || !weaponisRecharged)
    return false;
  // A frozen shutter holds up a new cycle only while none is destroyed. A cycle already running
  // doesn't ask here and does its own waiting.
  if (IsLauncherFrozen() || (IsAnySliderFrozen() && !IsAnySliderDestroyed())) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

Routine UniversalWeaponCannonWithSlider::OpenCover() {
  sliderWorking = true;
  // True for an empty list too, so a cannon without shutters takes this path.
  if (IsAllPartDestroyed()) {
    co_await ShootUncovered();
    co_return;
  }
  SetOperatorRolling(true);
  Slide(true);
  Covers::PlayOpeningSound(openSliderSound);
  ShowFreshProjectile();
  co_await UntilSlidersAreFree();
  co_await Seconds(waitTimeForOpenSlider);
  // Asked again because a shutter may have frozen during the wait.
  co_await UntilSlidersAreFree();
  co_await While([this] { return IsLauncherFrozen(); });
  // Every shutter has to reach a limit before the shot, unless one is destroyed, which ends the
  // waiting.
  for (size_t i = 0; i < sliderJoints.size(); i++) co_await UntilAtRest(i);
  isSliderOpening = false;
  WeaponShoot();
}

Routine UniversalWeaponCannonWithSlider::ShootUncovered() {
  co_await Seconds(2 * waitTimeForOpenSlider);
  co_await UntilSlidersAreFree();
  co_await While([this] { return IsLauncherFrozen(); });
  ShowFreshProjectile();
  // With waitTimeForOpenSlider at 1, the shot comes 4 seconds after the start, plus any freeze: 2
  // before the projectile is shown and 2 after.
  co_await Seconds(2 * waitTimeForOpenSlider);
  // Called on the base, since the override would start CloseCover.
  UniversalWeaponCannon::WeaponShoot();
  SetOperatorShooting(true);
  co_await Seconds(0.01f);
  sliderWorking = false;  // only now, or a slow frame would begin the next shot without a recharge
  SetOperatorShooting(false);
  if (weaponisRecharged) StartWeaponRecharge(false);
}

void UniversalWeaponCannonWithSlider::ShowFreshProjectile() {
  if (!loadedProjectile) return;
  // One taken by another weapon isn't this cannon's to return to the pool; it is just replaced.
  if (!IsLoadedProjectileTakenAway()) loadedProjectile->ReturnToPool();
  LoadProjectileToWeapon();
  if (loadedProjectile) loadedProjectile->object.SetActive(true);
}

void UniversalWeaponCannonWithSlider::WeaponShoot() {
  UniversalWeaponCannon::WeaponShoot();
  SetOperatorShooting(true);
  StartRoutine(CloseCover());
}

Routine UniversalWeaponCannonWithSlider::CloseCover() {
  co_await Seconds(waitTimeForCloseSlider);
  co_await UntilSlidersAreFree();
  ClearProjectilesNearMechanism();
  Slide(false);
  // Gives the shutters time to leave the open end. UntilAtRest accepts either limit, so without
  // the pause it could end at once with them still open.
  co_await Seconds(0.5f);
  // Only the first shutter is waited for, while opening waits for each.
  co_await UntilAtRest(0);
  sliderWorking = isSliderClosing = false;
  if (closingParticle) closingParticle->Play();
  StartWeaponRecharge(false);
  SetOperatorRolling(false);
  SetOperatorShooting(false);
}

// They would jam the shutters.
void UniversalWeaponCannonWithSlider::ClearProjectilesNearMechanism() const {
  if (!clearZoneCollider) return;
  // Looks for at most 20 on the player's projectile layer. Those already in the pool are skipped,
  // so none is returned twice.
  for (const Ref<Collider>& found :
       Physics::Overlap(*clearZoneCollider, {.layers = Layers::Mask({"PlayerProjectileLayer"}), .most = 20}))
    if (auto projectile = found->Get<Projectile::BaseProjectile>(); projectile && !projectile->IsInPool())
      projectile->ReturnToPool();
}

Routine UniversalWeaponCannonWithSlider::UntilSlidersAreFree() {
  co_await While([this] { return IsAnySliderFrozen(); });
}

Routine UniversalWeaponCannonWithSlider::UntilAtRest(size_t slider) {
  co_await Covers::UntilSwung(cannonSliders, [this, slider] {
    // An index past the list counts as at rest, so waiting on slider 0 is harmless when there are
    // no joints.
    return slider >= sliderJoints.size() || IsAnySliderDestroyed() ||
           sliderJoints[slider]->AtLimit() != LimitState::Free;
  });
}

void UniversalWeaponCannonWithSlider::Slide(bool open) {
  SetSliderMotor(open ? sliderMotorOpenning : sliderMotorCloseing);
  isSliderOpening = open;
  isSliderClosing = !open;
}

void UniversalWeaponCannonWithSlider::SetSliderMotor(JointMotor motor) const {
  for (const Ref<SliderJoint>& joint : sliderJoints) joint->motor = motor;
}

void UniversalWeaponCannonWithSlider::SetOperatorShooting(bool isShoot) const {
  if (Ref<Animator> animator = FirstOperatorAnimator()) animator->Set("isShoot", isShoot);
}

bool UniversalWeaponCannonWithSlider::IsAllPartDestroyed() const {
  return std::ranges::all_of(cannonSliders, [](const auto& slider) { return slider->IsDestroyed(); });
}

bool UniversalWeaponCannonWithSlider::IsAnySliderFrozen() const {
  return std::ranges::any_of(cannonSliders, [](const auto& slider) { return slider->IsFrozen(); });
}

bool UniversalWeaponCannonWithSlider::IsAnySliderDestroyed() const {
  return std::ranges::any_of(cannonSliders, [](const auto& slider) { return slider->IsDestroyed(); });
}

void UniversalWeaponCannonWithSlider::OnPartFrozen(WeaponPart&) {
  // One frozen shutter stops them all.
  if (IsAnySliderFrozen()) SetSliderMotor(Covers::holdingMotor);
}

void UniversalWeaponCannonWithSlider::OnPartUnFrozen(WeaponPart&) {
  // Waits for the last one to thaw, then repeats the slide under way: opening if isSliderOpening,
  // otherwise closing. With neither set the motors are left alone.
  if (!IsAnySliderFrozen() && (isSliderOpening || isSliderClosing)) Slide(isSliderOpening);
}

void UniversalWeaponCannonWithSlider::CharacterKilled() {
  UniversalWeaponCannon::CharacterKilled();
  // Without a crew this weapon counts as destroyed, so MayWork refuses and no new cycle begins.
  if (IsAllCharacterDeath()) isDestroyed = true;
}

void UniversalWeaponCannonWithSlider::StopWeaponShooting() {
  UniversalWeaponCannon::StopWeaponShooting();
  sliderWorking = false;
}

// Its last life may have ended with the shutters open.
void UniversalWeaponCannonWithSlider::Reset() {
  UniversalWeaponCannon::Reset();
  AbandonCycle();
}

void UniversalWeaponCannonWithSlider::StopWeaponRoutines() {
  UniversalWeaponCannon::StopWeaponRoutines();
  AbandonCycle();
}

void UniversalWeaponCannonWithSlider::AbandonCycle() {
  // Drives the shutters shut, so that the next cycle can start from closed.
  SetSliderMotor(sliderMotorCloseing);
  sliderWorking = isSliderOpening = isSliderClosing = false;
}

void UniversalWeaponCannonWithSlider::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  // Unlike AbandonCycle, this leaves the motors as they are.
  sliderWorking = isSliderOpening = isSliderClosing = false;
}

}  // namespace Logic::Weapon::UniversalWeapon
