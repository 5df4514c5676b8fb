/*
 * Steers a unit that climbs out of the ground along a four-point route and then travels back and
 * forth until it is destroyed. Spawning starts the climb, its end starts a short wait, and SetOut
 * gives the first destination. From then on OnFrame watches for arrival and draws the next place.
 * Shots run beside this: a cannon shot stops that module and starts CoverClaw, which re-arms it
 * once the claws are shut. Frost, bubbles and destruction cut in through the overrides, mostly to
 * silence the unit or halt its drive.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon {

// Comes up near the right edge and then roams. After each shot of its module "Cannon" it hides that behind its claws;
// its module "Machinegun" fires as it likes.
class EnemyGroundScorpion : public UnderGroundWeaponGeneric {
 public:
  // Both are added to the right bound, so by default the climb starts 5 beyond the edge and ends 3
  // inside it.
  float xOffsetFromRightBoundStartDigging = 5, xOffsetFromRightBoundEndDigging = -3;  // of its climb
  Ref<Animator> machinegunAnim;                                                       // on the gun's part
  // The last drive given to the claws; DriveClaws overwrites it on each call.
  JointMotor motorClaw;
  Ref<HingeJoint> topClaw, bottomClaw;  // shut at their upper limits
  FIELDS(EnemyGroundScorpion, UnderGroundWeaponGeneric, xOffsetFromRightBoundStartDigging,
         xOffsetFromRightBoundEndDigging, machinegunAnim, motorClaw, topClaw, bottomClaw)

  void SpawnWeapon() override;
  std::vector<Vector3> GetRoutePoints() override;
  void OnCompletedUndergroundMoving() override;
  void StopWeaponMoving() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  void SetOut();
  void SetNewDestinationPos();
  static float GetXPosition(float value);
  static float DrawPlace();
  float GetXPos() const;
  Routine CoverClaw();
  Routine UntilClawsFree();
  void DriveClaws(float speed);
  void PlayCrew(std::string_view state) const;

  // Taken from machinegunAnim in SpawnWeapon, so the shot and frost handlers rely on a spawn
  // before them.
  Ref<WeaponPart> machinegun;
  // Tells OnFrame on which side of the destination the unit counts as arrived.
  bool isMoveLeft = true;
  // The wait between the end of the climb and SetOut.
  Tween surfacing;
};

void EnemyGroundScorpion::SpawnWeapon() {
  // A wait left from an earlier life would otherwise call SetOut in the middle of the new climb.
  surfacing.Kill();
  UnderGroundWeaponGeneric::SpawnWeapon();
  transform.SetLocalPosition({});
  machinegun = machinegunAnim->Get<WeaponPart>();
  StartUndergroundMoving();
}

// With the right bound at 20 and the default offsets, x runs 35, 25, 17, 9. The first two points
// share the height of yOffsetFromGround, the third lies at ground level and the last 0.75 above
// it.
std::vector<Vector3> EnemyGroundScorpion::GetRoutePoints() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float right = view.HorizontalExtendRight(), ground = yOffsetGroundFromScreenBound - view.VerticalExtend();
  return {{right + 15, ground + yOffsetFromGround, 0},
          {right + xOffsetFromRightBoundStartDigging, ground + yOffsetFromGround, 0},
          {right + xOffsetFromRightBoundEndDigging, ground, 0},
          {right + xOffsetFromRightBoundEndDigging - 8, ground + 0.75f, 0}};
}

// Hands the parts over to physics and holds the wheels for 0.75 seconds. The base's own completion
// step is put off until SetOut.
void EnemyGroundScorpion::OnCompletedUndergroundMoving() {
  SetAllPartsToDynamic(*this);
  StopWeaponMoving();
  surfacing = CallAfter(0.75f, Clock::Real, this, [this] { SetOut(); });
}

void EnemyGroundScorpion::SetOut() {
  UnderGroundWeaponGeneric::OnCompletedUndergroundMoving();
  // The unit can be destroyed during the wait, so this is asked after the base step and before a
  // destination is set.
  if (isDestroyed) {  // or its wreck would rumble on
    StopShooting();
    return SoundsManager::StopSound("CatapultMoving", object.Id());
  }
  SetNewDestinationPos();
  StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), 1);
}

// The first goal is fixed, not drawn: 38 from the left bound, or 15 to the right of the last
// defence in the list. A left bound of -20 gives 18, a defence at -5 gives 10.
void EnemyGroundScorpion::SetNewDestinationPos() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  SetDestinationPosition(level.groundDefences.empty() ? level.HorizontalExtendLeft() + 38
                                                      : level.groundDefences.back()->transform.Position().x + 15);
}

void EnemyGroundScorpion::OnFrame() {
  UnderGroundWeaponGeneric::OnFrame();
  // Nothing below can run without the mover, which holds the destination.
  if (!unitGroundMoving) return;
  // The qualified call picks the base's stop and not the override below. The early return also
  // keeps a dancing crew from being sent to a new place.
  if (weaponCharacters.front()->IsPlayingForcedAnim()) return GroundWeaponGeneric::StopWeaponMoving();
  float x = CurrentPosition().x, destination = unitGroundMoving->DestinationMovingPosition();
  // Arrival means reaching or passing the goal, since a frame rarely ends exactly on it. Going
  // left to 4, an x of 4.2 travels on and 3.9 turns.
  if (isMoveLeft ? x <= destination : x >= destination) return;
  // Must come before SetDestinationPosition, because GetXPos measures the distance from the old
  // destination.
  destination = GetXPos();
  SetDestinationPosition(destination);
  StartWeaponMoving(destination, 1);
  isMoveLeft = !isMoveLeft;
}

// Behind a defence there may be no room for a place that is far enough from the last one.
float EnemyGroundScorpion::GetXPos() const {
  // Counts the first draw too, so the loop adds at most 29. With the old place at 10, a draw of 16
  // is rejected and 18 is taken; the thirtieth is kept however near it lies.
  constexpr int mostDraws = 30;
  float place = DrawPlace();
  for (int draw = 1; draw < mostDraws && std::fabs(place - unitGroundMoving->DestinationMovingPosition()) <= 7; draw++)
    place = DrawPlace();
  return place;
}

// Defences push the unit's ground to the right: with the last one at -5 and the right bound at 20
// it draws from 5 to 15. Without defences the range is given in shares of the camera's view and
// turned into world units.
float EnemyGroundScorpion::DrawPlace() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  if (level.groundDefences.empty())
    return level.Camera()->ViewportToWorld({Random::Shared().Range(GetXPosition(0.5f), GetXPosition(0.85f)), 0}).x;
  return Random::Shared().Range(level.groundDefences.back()->transform.Position().x + 10,
                                level.HorizontalExtendRight() - 5);
}

float EnemyGroundScorpion::GetXPosition(float value) {
  return Global::DataManager::instance->IsLeftHandControl() ? value : 1 - value;
}

// Replaces the base's way of stopping: each wheel joint gets wheelMotor again and the mover's
// sound ends. It needs unitGroundMoving to be set. Callers that want the base's way name
// GroundWeaponGeneric.
void EnemyGroundScorpion::StopWeaponMoving() {
  for (const Ref<SceneObject>& wheel : wheels) wheel->Get<WheelJoint>()->motor = wheelMotor;
  unitGroundMoving->ForceStopMovingSound();
}

void EnemyGroundScorpion::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                              ProjectileType type) {
  UnderGroundWeaponGeneric::OnProjectileShooted(module, projectile, type);
  if (module.universalWeaponName == "Cannon") {
    // The cannon stays stopped until the end of CoverClaw, so it can't fire while the claws are
    // closing.
    module.StopWeaponShooting();
    StartRoutine(CoverClaw());
    PlayCrew("Back");
  } else if (module.universalWeaponName == "Machinegun" && !machinegun->IsFrozen()) {
    // Stays set until the gun's recharge starts or OnPartFrozen finds the gun frozen.
    machinegunAnim->Set("IsShooting", true);
  }
}

// Ends the poses begun in OnProjectileShooted: the gun's flag is cleared, and the crew goes from
// "Back" to "Forward".
void EnemyGroundScorpion::OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) {
  if (module.universalWeaponName == "Machinegun") machinegunAnim->Set("IsShooting", false);
  if (module.universalWeaponName == "Cannon") PlayCrew("Forward");
  UnderGroundWeaponGeneric::OnWeaponRechargeStarted(module, rechargeTime, isFastShoot);
}

void EnemyGroundScorpion::PlayCrew(std::string_view state) const {
  Animator& animator = *weaponCharacters.front()->AnimatorController();
  if (animator.HasState(state)) animator.Play(state);  // a dance has a controller of its own
}

// Waits for usable claws, shuts them and only then gives the cannon back. Each wait may last many
// frames, so the state of the claws is asked anew after it.
Routine EnemyGroundScorpion::CoverClaw() {
  co_await UntilClawsFree();
  co_await Seconds(0.5f);
  // A claw may have frozen or broken during the half second.
  co_await UntilClawsFree();
  DriveClaws(100);
  // A claw lost while closing counts as shut; its angle might never reach the limit, and the
  // cannon would wait for good.
  auto isShut = [](const HingeJoint& claw) {
    return claw.Get<WeaponPart>()->IsDestroyed() || claw.Angle() >= claw.limits.upper;
  };
  co_await Until([&] { return isShut(*topClaw); });
  co_await Until([&] { return isShut(*bottomClaw); });
  // Both claws are done, so the drive towards the upper limits ends.
  DriveClaws(0);
  for (const auto& module : listOfWeapons) {
    if (module->universalWeaponName != "Cannon") continue;
    // Undoes the stop from OnProjectileShooted for the cannon alone; the other modules are passed
    // over.
    module->StartWeaponRecharge(false);
    module->SetWeaponActive(true);
    module->SetWeaponRecharged(true);
  }
}

// A destroyed claw holds this wait just as a frozen one does, so the cannon is not re-armed while
// a claw is lost before closing begins.
Routine EnemyGroundScorpion::UntilClawsFree() {
  co_await While([this] { return topClaw->Get<WeaponPart>()->IsFrozenOrDestroyed(); });
  co_await While([this] { return bottomClaw->Get<WeaponPart>()->IsFrozenOrDestroyed(); });
}

// One assignment sets the stored motor and both joints, so the claws get the same speed.
void EnemyGroundScorpion::DriveClaws(float speed) { topClaw->motor = bottomClaw->motor = motorClaw = {speed, 1000000}; }

void EnemyGroundScorpion::OnPartFrozen(WeaponPart& part) {
  UnderGroundWeaponGeneric::OnPartFrozen(part);
  if (IsAnyPartForMoveFrozen()) SoundsManager::StopSound("CatapultMoving", object.Id());
  // Asks the gun and not the part passed in, so the flag is cleared whichever part's frost brought
  // the call.
  if (machinegun->IsFrozen()) machinegunAnim->Set("IsShooting", false);
}

// Takes the base's stop by name, as OnFrame does for a dancing crew.
void EnemyGroundScorpion::OnCharacterFrozen() {
  UnderGroundWeaponGeneric::OnCharacterFrozen();
  GroundWeaponGeneric::StopWeaponMoving();
}

// Both sounds are cut whether the bubble comes or goes.
void EnemyGroundScorpion::OnBubbleStateChanged(bool state) {
  UnderGroundWeaponGeneric::OnBubbleStateChanged(state);
  unitGroundMoving->ForceStopMovingSound();
  SoundsManager::StopSound("CatapultMoving", object.Id());
}

void EnemyGroundScorpion::WeaponDestroyed() {
  UnderGroundWeaponGeneric::WeaponDestroyed();
  // Comes after the base's teardown, so a sound still running under this object's id ends with the
  // unit.
  SoundsManager::StopSound("CatapultMoving", object.Id());
}

}  // namespace Logic::Weapon
