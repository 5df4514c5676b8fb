// How the DrillWormBoss travels.
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/worm/DrillWormBoss.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "game/level/paths/DrillWormPath.h"
#include "runtime/content/Content.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// The reference is to the map's own slot, so filling it stores the copy. A plan listed twice finds
// its slot taken and shares one copy.
void DrillWormBoss::CreatePath(const Additional::DrillWormPath& plan) {
  Ref<Additional::DrillWormPath>& path = createdPathes[plan.Name()];
  if (path) return;
  path = Copy(*Content::LoadTemplate("Enemy/DrillWorm/WormPathes/" + plan.Name()))->Get<Additional::DrillWormPath>();
  if (path->Points.empty()) path->RefillPoints();
}

// The path has to be chosen before the dirt effect and the pose, which both read actualMovingPath.
// Since isMoving is set before the half second's wait, GameContinued can't start a second path in
// that time.
void DrillWormBoss::StartMoving() {
  tailControlAnglePart->Get<HingeJoint>()->limits = defaultTailAngleLimits;
  isInAir = false;
  isMoving = true;
  ChooseNextPath();
  EffectManager::PlayEffect(EffectManager::EffectsType::WormDirtOut, actualMovingPath->groundOutParticles->Position(),
                            5.0f);
  SoundsManager::PlayLoop("DrillDig", object.Id());
  movingTween.Kill();
  LieDownAtStart();
  delayedStart = CallAfter(0.5f, Clock::Real, this, [this] { SetOut(); });
}

void DrillWormBoss::ChooseNextPath() {
  // The entrance at index 0 is not repeated: three paths run 0, 1, 2, 1, 2. The list therefore
  // needs a second entry.
  if (pathOrder >= PathesOrder.size()) pathOrder = 1;
  actualMovingPath = createdPathes.at(PathesOrder.at(pathOrder++)->Name());
  // This overrides the choice above, even in the middle of a round.
  if (CheckAllWeaponsDestroyed()) actualMovingPath = createdPathes.at(LastPath->Name());
  actualMovingPath->RecalculatePositions();  // it may not have had its first frame yet
}

// The parts get their first pose back before they turn dynamic, so the joints start from an unbent
// body. Only then is the whole worm turned towards the first point.
void DrillWormBoss::LieDownAtStart() {
  Vector3 start = actualMovingPath->startPoint->Position();
  WeaponController()->transform.SetPosition(start);
  for (size_t i = 0; i < weaponParts.size(); i++) {
    weaponParts[i]->transform.SetLocalPosition(startingWeaponPartsPos[i]);
    weaponParts[i]->transform.SetLocalRotation(startingWeaponPartsRot[i]);
  }
  movingPathObject->transform.SetPosition(start);
  SetAllPartsToDynamic();
  Helper::LookAt2D(transform, transform.Up(), actualMovingPath->Points.front()->transform);
  // The guide's angle is kept 90 degrees below the head's, and OnPhysicsStep adds them again: a
  // head at 90 gives a guide at 0, and 0 + 90 is the head's angle.
  movingPathObject->transform.SetAngle(weaponParts.front()->transform.Angle() - 90);
}

void DrillWormBoss::SetOut() {
  weaponParts.front()->GetRigidbody()->SetLocks({});
  std::vector<Vector3> points;
  for (const auto& point : actualMovingPath->Points) points.push_back(point->transform.Position());
  // Pausing and playing also switch the parts between kinematic and dynamic, so a worm held at a
  // waypoint doesn't sag. At the end PathCompleted leaves actualMovingPath as it is, so its
  // IsLastPath can still be read.
  movingTween = MoveAlong(movingPathObject->transform, PathShape::Bezier, std::move(points), actualMovingPath->Duration)
                    .Ease(Ease::Linear)
                    .FaceAlong(180)
                    .Owner(this)
                    .OnPoint([this](int waypoint) { WaypointReached(waypoint); })
                    .OnPause([this] { SetAllPartsToKinematic(); })
                    .OnPlay([this] { SetAllPartsToDynamic(); })
                    .OnEnd([this] {
                      PathCompleted();
                      if (actualMovingPath->IsLastPath) DetonateExplosive(true);
                    });
}

void DrillWormBoss::WaypointReached(int waypoint) {
  // Waypoints are every third entry, and the two between them shape the curve. Waypoint 0 is the
  // start, 1 is Points[0], 2 is Points[3] and 3 is Points[6].
  Transform& marker =
      waypoint < 1 ? *actualMovingPath->startPoint : actualMovingPath->Points.at(3 * waypoint - 3)->transform;
  Ref<Additional::DrillWormPathPoint> point = marker.Get<Additional::DrillWormPathPoint>();
  // A point without new parameters leaves the last stretch and its curve in force.
  if (point->IsChangeParams && point->EndPoint) {
    movingLastChangedParamsPoint = point;
    movingDistanceBetweenPoints = Vector2(point->EndPoint->transform.Position() - marker.Position()).Length();
    movingSpeedCurve = point->SpeedCurve;
  }
  if (point->IsLeftSpoonShoot) StartRoutine(DelayShoot(leftSpoonIndex, point->LeftSpoonShootDelay));
  if (point->IsRightSpoonShoot) StartRoutine(DelayShoot(rightSpoonIndex, point->RightSpoonShootDelay));
  // Any other count of limits keeps those already set, until the next StartMoving.
  if (const std::vector<float>& limits = point->TailAngleLimits; limits.size() == 2)
    tailControlAnglePart->Get<HingeJoint>()->limits = {limits[0], limits[1]};
  if (point->IsDisableAllDamageEffects)
    for (const Ref<WeaponPart>& part : weaponParts) part->DisableWeaponEffects();
  // A delay of -1 means no stop, while 0 still pauses the tween and leaves it to UnpauseMoving.
  if (point->DelayToMove == -1 || !movingTween) return;
  movingTween.Pause();
  StartRoutine(UnpauseMoving(point->DelayToMove));
}

Routine DrillWormBoss::UnpauseMoving(float delay) {
  co_await Seconds(delay);
  movingTween.Play();
}

void DrillWormBoss::OnPhysicsStep() {
  if (!movingTween.IsPlaying()) return;
  Body& head = *weaponParts.front()->GetRigidbody();
  const Transform& guide = movingPathObject->transform;
  // A guide within one unit of the world's origin is not followed, and the head keeps its place
  // for that step.
  if (guide.Position().Length() > 1) {
    head.MoveTo(guide.Position());
    // Adding the difference turns the head the short way: from 350 to 10 it goes on to 370, not
    // back through 340 degrees.
    head.TurnTo(head.Angle() + DeltaAngle(head.Angle(), guide.Angle() + 90));
  }
  if (!movingLastChangedParamsPoint) return;
  // The distance is measured straight from the point, not along the curve. At 5 units of a stretch
  // of 20, the curve is read at 0.25.
  float way = (head.Position() - Vector2(movingLastChangedParamsPoint->transform.Position())).Length();
  movingTween.TimeScale(movingSpeedCurve.At(way / movingDistanceBetweenPoints));
}

void DrillWormBoss::OnFrame() {
  constexpr float groundLine = -13;
  if (isDestroyed || isGameEnded || !isMoving) return;
  float height = boerPart->transform.Position().y;
  // The drill's height decides, and isInAir makes each crossing count once. At exactly the ground
  // line nothing changes.
  if (!isInAir && height > groundLine) Surface();
  if (isInAir && height < groundLine) Dive();
}

void DrillWormBoss::Surface() {
  isInAir = true;
  EffectManager::PlayEffect(EffectManager::EffectsType::WormDirtOutBurst,
                            actualMovingPath->groundOutParticles->Position(), 5.0f,
                            movingPathObject->transform.Angle() + 90);
  // The digging loop has to stop first, or it would play on under the new one.
  StopSounds();
  SoundsManager::PlayLoop(startTailPart->IsDestroyed() ? "Drill" : "DrillWithChain", object.Id());
}

void DrillWormBoss::Dive() {
  isInAir = false;
  EffectManager::PlayEffect(EffectManager::EffectsType::WormDirtIn, actualMovingPath->groundInParticles->Position(),
                            5.0f);
  StopSounds();
  SoundsManager::PlayLoop("DrillDig", object.Id());
}

// Both the end of the tween and WeaponDestroyed come here. A dead worm gets no rest, and so no
// next path.
void DrillWormBoss::PathCompleted() {
  SetAllPartsToKinematic();
  isMoving = false;
  if (!isDestroyed) restBetweenPaths = StartRoutine(DelayStartMoving());
  // ChooseNextPath has already counted on, so 1 means the entrance has just ended. Later rounds
  // leave it at 2 or more.
  if (pathOrder == 1) EventManager::bossHideffect(static_cast<int>(Entrance()));
}

Routine DrillWormBoss::DelayStartMoving() {
  co_await Seconds(CooldownBetweenMoves);
  // The worm may have died or the game ended during the rest. After an ended game, GameContinued
  // makes the start.
  if (!isDestroyed && !isGameEnded) StartMoving();
}

// The namespace is named because this method hides the free function of the same name.
void DrillWormBoss::SetAllPartsToKinematic() { Weapon::SetAllPartsToKinematic(*this); }

void DrillWormBoss::SetAllPartsToDynamic() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
}

}  // namespace Logic::Weapon
