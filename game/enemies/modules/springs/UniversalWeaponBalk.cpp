/*
 * Runs a spring piston as a small state machine, advanced by at most one step a frame. A load is
 * fetched, seated on the piston and drawn down to the joint's lower limit; then the motor
 * reverses, and at the upper limit the load is released and the recharge begins. The status says
 * which stage is under way, and Drive changes it together with the motor. Freezing swaps the motor
 * alone, so the stage survives until the thaw.
 */
#include "game/enemies/modules/springs/UniversalWeaponBalk.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelView.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBalk::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                           Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  motorPull = {springPullingSpeed, 10000};
  motorPush = {springPushingSpeed, 10000};
  motorStatic = {0, 20000};
  // Kept so that ResetSpring can put the free end back; the line needs at least two points.
  springDefaultEndPosition = springLineRenderer->points.at(1);
}

void UniversalWeaponBalk::Reset() {
  UniversalWeaponCannon::Reset();
  loadedProjectile = nullptr;
  // MayWork refuses until a recharge has set this again, so a reset piston does not load at once.
  weaponisRecharged = false;
  ResetSpring();
}

void UniversalWeaponBalk::ResetSpring() {
  springLineRenderer->points.at(1) = springDefaultEndPosition;
  springLineRenderer->transform.SetLocalAngles({});
  Drive(MechanismStatus::Default);
}

void UniversalWeaponBalk::OnFrame() {
  if (!MayWork()) return;
  if (!IsInCameraBounds()) {
    // Out of view the cycle pauses: the load and the status are kept, and the stage goes on when
    // the launcher is back in bounds.
    weaponAimingStarted = false;
    return;
  }
  if (loadedProjectile) {
    AdvanceMechanism();
  } else {
    // Loading takes this frame; the load is seated on a later one, when AdvanceMechanism finds the
    // status still at Default.
    LoadProjectileToWeapon();
    WeaponPrepareShootingEvent()();
  }
  DrawSpring();
}

bool UniversalWeaponBalk::MayWork() {
  if (!baseController || IsUnitInBubble() || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed())
    return false;
  if (!weaponIsActive || !weaponisRecharged || IsStoppedByCrewDeath() || IsLauncherFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

bool UniversalWeaponBalk::IsInCameraBounds() const {
  return IsLauncherBelowTopAndLeftOfEdge() &&
         launcher->transform.Position().y > -InfoGameplayController::instance->VerticalExtend();
}

void UniversalWeaponBalk::AdvanceMechanism() {
  LimitState limit = springMechanismJoint->AtLimit();
  if (mechanismStatus == MechanismStatus::Default)
    SeatProjectile();
  else if (mechanismStatus == MechanismStatus::Pull && limit == LimitState::Lower)
    Drive(MechanismStatus::Push);
  else if (mechanismStatus == MechanismStatus::Push && limit == LimitState::Upper)
    Release();
}

void UniversalWeaponBalk::SeatProjectile() {
  GetCannonShootForce();
  loadedProjectile->object.SetActive(true);
  // Kinematic, so that forces do not move the load off while it rides on the piston as its child.
  loadedProjectile->GetBody()->SetKind(BodyKind::Kinematic);
  loadedProjectile->transform.SetParent(springMechanismJoint->transform);
  // Set after the parent, because the angle is measured against the piston.
  loadedProjectile->transform.SetLocalAngles({0, 0, -90});
  Drive(MechanismStatus::Pull);
}

// A load flies as far as the square of its speed, and no aim makes up for too much of it.
void UniversalWeaponBalk::GetCannonShootForce() {
  UniversalWeaponCannon::GetCannonShootForce();
  // Where speed is in proportion to force, a breadth of 4 halves the force and so quarters the
  // range.
  cannonShootForce /= std::sqrt(LevelView::Breadth());
}

void UniversalWeaponBalk::Release() {
  Drive(MechanismStatus::Default);
  // A load that is no longer active is dropped without a shot, but the recharge below still
  // follows, so the cycle goes on.
  if (loadedProjectile->object.IsActive()) {
    loadedProjectile->relatedDisabler->DisableClearing();
    // Has to come before the shot, which uses the force limited here.
    SpareForceAboveTower();
    ShootDefaultOrToManualTarget();
  }
  loadedProjectile = nullptr;
  StartWeaponRecharge(false);
}

// It can't aim lower: from above a near tower its full force flings every load over that.
void UniversalWeaponBalk::SpareForceAboveTower() {
  if (!InfoGameplayController::instance->playerWeaponController) return;
  float enough = ImpulseDownTo(ExactTarget(7), *loadedProjectile, GetShootingVelocity({}).Normalized());
  // Limits the size and keeps the sign: if 12 is enough, 20 becomes 12, -20 becomes -12, and 8
  // stays.
  cannonShootForce = std::clamp(cannonShootForce, -enough, enough);
}

// At rest it is pressed forward too.
void UniversalWeaponBalk::Drive(MechanismStatus status) {
  mechanismStatus = status;
  springMechanismJoint->motor = status == MechanismStatus::Pull ? motorPull : motorPush;
}

void UniversalWeaponBalk::DrawSpring() const {
  Transform& foot = springLineRenderer->transform;
  // The point is an offset from the foot, so it follows the piston wherever the whole weapon
  // moves.
  springLineRenderer->points.at(1) = springFollowObject->Position() - foot.Position();
  if (foot.Angle() != 5) foot.SetAngles({});
}

void UniversalWeaponBalk::OnPartFrozen(WeaponPart& part) {
  // The status is left alone, because OnPartUnFrozen reads from it whether a draw was under way.
  if (IsLauncher(part)) springMechanismJoint->motor = motorStatic;
}

// Only a draw is cut short: an idle piston has no force drawn yet that it could throw with.
void UniversalWeaponBalk::OnPartUnFrozen(WeaponPart& part) {
  if (IsLauncher(part)) Drive(mechanismStatus == MechanismStatus::Default ? mechanismStatus : MechanismStatus::Push);
}

}  // namespace Logic::Weapon::UniversalWeapon
