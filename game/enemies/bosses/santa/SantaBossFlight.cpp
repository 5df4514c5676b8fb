// How the SantaBoss travels.
#include "game/combat/controller/WeaponController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/santa/SantaBoss.h"
#include "game/enemies/bosses/santa/SantaDeerRocket.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/LevelLogic.h"
#include "game/level/paths/SantaPath.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

// One lap of the boss: the parts go back to their starting pose, the next path is chosen, and half
// a real second later SetOut starts the tween. PathCompleted then waits out the cooldown and comes
// back here. Once all the deer are gone, the call ends in StartMovingLikeFlyingWeapon instead.
void SantaBoss::StartMoving() {
  for (size_t i = 0; i < weaponParts.size(); i++) {
    if (!weaponParts[i]->Enabled()) continue;  // a deer that has broken loose
    weaponParts[i]->transform.SetLocalPosition(startingWeaponPartsPos[i]);
    weaponParts[i]->transform.SetLocalRotation(startingWeaponPartsRot[i]);
  }
  if (IsAllDeersDestroyed()) return StartMovingLikeFlyingWeapon();
  // A point kept from the last lap would bend the pace of this one; with null, OnPhysicsStep runs
  // at pace 1 until a waypoint sets a new curve.
  movingLastChangedParamsPoint = nullptr;
  movingPathObject->transform.SetLocalPosition({});
  movingPathObject->transform.SetLocalRotation({});
  // Set before StartFlyingSound, which returns silently while this is false.
  isPathMoving = true;
  StartFlyingSound();

  // The increment below can leave pathOrder equal to the size, so the wrap has to come before the
  // lookup. With three paths the order is 0, 1, 2, 0.
  if (pathOrder >= PathesOrder.size()) pathOrder = 0;
  actualMovingPath = createdPathes.at(PathesOrder.at(pathOrder++)->Name());
  actualMovingPath->RecalculatePositions();  // it may not have had its first frame yet
  WeaponController()->transform.SetPosition(actualMovingPath->startPoint->Position());
  transform.SetLocalPosition({});
  transform.SetLocalRotation({});
  Helper::LookAt2D(transform, {-1, 0}, actualMovingPath->Points.front()->transform);
  object.SetActive(true);

  // Measured after the placing and turning above, because PlaceTeam adds it to the follower's
  // position to tow the sleigh straight.
  basicOffset = weaponParts.front()->transform.Position() - movingPathObject->transform.Position();
  movingTween.Kill();
  delayedStep = CallAfter(0.5f, Clock::Real, this, [this] { SetOut(); });
}

void SantaBoss::SetOut() {
  std::vector<Vector3> points;
  for (const auto& point : actualMovingPath->Points) points.push_back(point->transform.Position());
  // The same curve as the tween, kept so that PlaceTeam can ask for a place further back on it. It
  // has to be built before the next statement moves the points away.
  route.emplace(PathShape::Bezier, movingPathObject->transform.Position(), points);
  movingTween = MoveAlong(movingPathObject->transform, PathShape::Bezier, std::move(points), actualMovingPath->Duration)
                    .Ease(Ease::Linear)
                    .FaceAlong(180)
                    .Owner(this)
                    .OnPoint([this](int waypoint) { WaypointReached(waypoint); })
                    .OnEnd([this] { PathCompleted(); });
  // A part may have been frozen during the half second before the start.
  if (IsAnyMovingPartFrozen()) PauseMoving();
}

void SantaBoss::WaypointReached(int waypoint) {
  // Path points come in threes, and the first of each three is the waypoint: waypoint 1 reads
  // index 0, waypoint 2 index 3, waypoint 3 index 6. Waypoint 0 is the start point. The marker
  // needs a SantaPathPoint, as the result is used unchecked.
  Transform& marker =
      waypoint < 1 ? *actualMovingPath->startPoint : actualMovingPath->Points.at(3 * waypoint - 3)->transform;
  Ref<Additional::SantaPathPoint> point = marker.Get<Additional::SantaPathPoint>();
  // EndPoint is required because the distance to it becomes the divisor in OnPhysicsStep.
  if (point->IsChangeParams && point->EndPoint) {
    movingLastChangedParamsPoint = point;
    movingDistanceBetweenPoints = Distance(point->EndPoint->transform.Position(), marker.Position());
    movingSpeedCurve = point->SpeedCurve;
  }
  if (point->IsDisableAllDamageEffects)
    for (const Ref<WeaponPart>& part : weaponParts) part->DisableWeaponEffects();
  // -1 stands for no stop; a delay of 0 still goes through pause and routine.
  if (point->DelayToMove != -1) {
    PauseMoving();
    StartRoutine(UnpauseMoving(point->DelayToMove));
  }
  if (point->isActiveLargeFire) EngineParticleStatus(true);
  // Comes second, so the small fire wins if a point sets both flags.
  if (point->isActiveSmallFire) EngineParticleStatus(false);
}

Routine SantaBoss::UnpauseMoving(float delay) {
  co_await Seconds(delay);
  UnpauseMoving();
}

void SantaBoss::UnpauseMoving() {
  // If a part is frozen when the delay runs out, the tween stays paused.
  if (!IsAnyMovingPartFrozen()) movingTween.Play();
}

void SantaBoss::OnPhysicsStep() {
  if (!isPathMoving || !movingTween.IsPlaying()) return;
  if (float share = movingTween.Elapsed(); share > 0) PlaceTeam(share);
  float pace = 1;
  if (movingLastChangedParamsPoint) {
    // Measured from the sleigh, not from the follower. With the end point 16 units off and the
    // sleigh 4 units from the marker, the curve is read at 0.25.
    float way = Distance(movingLastChangedParamsPoint->transform.Position(), weaponParts.front()->transform.Position());
    pace = movingSpeedCurve.At(way / movingDistanceBetweenPoints);
  }
  movingTween.TimeScale(pace * speedMultiplier);
}

// The deer go beside the follower. The sleigh is towed straight until it has reached the path, and then runs on it.
void SantaBoss::PlaceTeam(float share) {
  auto steer = [](Body& body, Vector2 place, float angle) {
    body.MoveTo(place);
    // Adds the shortest turn to the present angle: from 350 to 10 the target is 370, so the body
    // turns 20 degrees and not 340 back.
    body.TurnTo(body.Angle() + DeltaAngle(body.Angle(), angle));
  };
  Vector2 lead = movingPathObject->transform.Position();
  float leadAngle = movingPathObject->transform.Angle();
  Vector2 side = Vector2{0, -1}.Rotated(leadAngle);
  for (size_t i = 0; i < rocketDeers.size(); i++)
    if (rocketDeers[i]->IsHarnessed())
      steer(*rocketDeers[i]->weaponPart->GetRigidbody(), lead + side * (i == 0 ? rocketOffset : -rocketOffset),
            leadAngle);

  Body& sleigh = *weaponParts.front()->GetRigidbody();
  if ((lead - Vector2(actualMovingPath->startPoint->Position())).Length() < distanceBetweenRocketsAndBasePart) {
    // Overwritten on each step of the tow, so the last value stays as the sleigh's lag. If the tow
    // ends at share 0.1, the sleigh is at 0.25 of the route when the follower is at 0.35.
    percentOffsetBetweenRocketsAndBasePart = share;
    return steer(sleigh, lead + basicOffset, route->Heading(share) - 180);
  }
  float behind = share - percentOffsetBetweenRocketsAndBasePart;
  steer(sleigh, Vector2(route->At(behind)) - side * basePartOffset, route->Heading(behind) - 180);
}

void SantaBoss::PathCompleted() {
  isPathMoving = false;
  if (!isDestroyed && object.IsActive()) StartRoutine(DelayStartMoving());
  ShakeOffProjectiles();
  StopFlyingSound();
}

void SantaBoss::ShakeOffProjectiles() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ReturnToPoolProjectile();
}

Routine SantaBoss::DelayStartMoving() {
  co_await Seconds(cooldownBetweenMoves);
  co_await While([this] { return isGameEnded; });  // a continue brings it back
  // Asked again, since the boss may have died during the waits.
  if (!isDestroyed) StartMoving();
}

void SantaBoss::StartMovingLikeFlyingWeapon() {
  // Brings the front part to (2.5, -5.3) and keeps the others in their arrangement: a part that
  // started 1 unit to the right of it lands at x 3.5.
  Vector3 shift = Vector3{2.5f, -5.3f, 0} - startingWeaponPartsPos.front();
  for (size_t i = 0; i < weaponParts.size(); i++)
    if (weaponParts[i]->Enabled()) weaponParts[i]->transform.SetLocalPosition(startingWeaponPartsPos[i] + shift);
  WeaponController()->transform.SetPosition(Global::LevelLogic::GetFlySpawnPoint(Random::Shared().Range(0.45f, 0.7f)));
  EngineParticleStatus(false);
  // Takes OnPhysicsStep out of play, so that it does not steer the bodies against
  // flyOnGridController.
  isPathMoving = false;
  isLikeBirdMoving = true;
  transform.SetLocalRotation({});
  transform.SetLocalPosition({});
  object.SetActive(true);
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
}

void SantaBoss::EngineParticleStatus(bool isLarge) {
  for (const Ref<ParticleSystem>& flame : engineLargeFire) flame->emitting = isLarge;
  for (const Ref<ParticleSystem>& flame : engineSmallFire) flame->emitting = !isLarge;
}

void SantaBoss::StartFlyingSound() {
  if (isDestroyed || !isPathMoving || IsAnyMovingPartFrozen()) return;
  // Ends a loop that may still be running under this id before a new one begins.
  StopFlyingSound();
  SoundsManager::PlayLoop("EnemyBossSanta_Flying", object.Id());
}

void SantaBoss::StopFlyingSound() {
  if (SoundsManager::instance) SoundsManager::StopSound("EnemyBossSanta_Flying", object.Id());
}

}  // namespace Logic::Weapon
