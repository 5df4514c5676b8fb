/*
 * Runs a loop of driving, waiting and choosing again. An arrival starts a delay on the mover; when
 * it ends, a new target is drawn, and the unit drives there if the way is free or else waits once
 * more. An obstacle stops a driving unit as if it had arrived, and for a standing one it leads
 * straight to the same wait. The handle nextMove tells whether a wait is running, and leaving the
 * state ends it.
 */
#include "game/modes/tank/enemies/ground/MoverState_MoveNearPoint.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IKamikazeEnemy.h"
#include "runtime/math/Random.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

float RightOfView() { return InfoGameplayController::instance->HorizontalExtendRight(); }
float WidthOfView() { return RightOfView() - InfoGameplayController::instance->HorizontalExtendLeft(); }

}  // namespace

void MoverState_MoveNearPoint::InternalEnter() {
  data.Mover().onArrivedToDestination.Add(this, &MoverState_MoveNearPoint::OnArrivedAtDestinationPoint);
  data.Logic().ObstacleDetected.Add(this, &MoverState_MoveNearPoint::OnObstacleDetected);
  float target = FirstTarget();
  data.Mover().SetDestinationPosition(target);
  // An obstacle known from the last physics step is dealt with at once, before the unit starts to
  // drive.
  if (Ref<Collider> obstacle = data.Logic().LastObstacle())
    OnObstacleDetected({obstacle});
  else
    data.Logic().DriveTo(target);
}

void MoverState_MoveNearPoint::InternalExit() {
  data.Mover().onArrivedToDestination.Remove(this, &MoverState_MoveNearPoint::OnArrivedAtDestinationPoint);
  data.Logic().ObstacleDetected.Remove(this, &MoverState_MoveNearPoint::OnObstacleDetected);
  StopAndNullify(nextMove);
}

void MoverState_MoveNearPoint::OnObstacleDetected(ObstacleDetectedEventArgs) {
  data.Mover().IsMoving() ? data.Mover().StopWeaponMoving(true) : OnArrivedAtDestinationPoint();
}

void MoverState_MoveNearPoint::OnArrivedAtDestinationPoint() {
  // A standing unit is told of its obstacle at each physics step, and without this check each of
  // them would start another wait.
  if (nextMove) return;
  nextMove =
      data.Mover().StartRoutine(MoveToNextPointDelay(IsKamikaze() ? 0.01f : data.UnitSettings().delayToNextMove));
}

Routine MoverState_MoveNearPoint::MoveToNextPointDelay(float delay) {
  co_await Seconds(delay);
  // Cleared before the choice below, because OnArrivedAtDestinationPoint would otherwise take this
  // routine for a wait that still runs, and start no new one.
  nextMove = {};
  float target = NextTarget();
  data.Logic().CanMoveTo(target) ? data.Logic().DriveTo(target) : OnArrivedAtDestinationPoint();
}

float MoverState_MoveNearPoint::FirstTarget() const {
  if (IsKamikaze()) return data.Logic().PlayerX();
  // With a view from -20 to 40, its width is 60: the middle is 40 - 15 = 25, and the spread of 10
  // gives targets from 15 to 35.
  return RightOfView() - WidthOfView() * 0.25f + Random::Shared().Range(-WidthOfView() / 6, WidthOfView() / 6);
}

float MoverState_MoveNearPoint::NextTarget() const {
  if (IsKamikaze()) return data.Logic().PlayerX();
  // For a width of 60 and the default MoveRange, half is 60 / 2.5 * 0.5 = 12, so it roams from 12
  // left of the anchor to 12 right of it, unless RightmostTarget cuts that short.
  float anchor = AnchorPointProvider(), half = WidthOfView() / MoveRange * 0.5f;
  return std::min(Random::Shared().Range(anchor - half, anchor + half), RightmostTarget());
}

// There its whole crew stands so far inside the view that it may shoot.
float MoverState_MoveNearPoint::RightmostTarget() const {
  float rear = 0;
  if (auto crewed = data.Mover().Get<ICharacterInWeapon>())
    for (const auto& man : crewed->GetAllCharacters())
      if (man && !man->IsKilled()) rear = std::max(rear, man->transform.Position().x - data.Mover().CurrentPositionX());
  // With a right edge of 40 and a width of 60, a man 2 behind the mover's position needs 3 + 2 =
  // 5, so the fixed 6 wins and the limit is 34. A man 5 behind needs 8, and the limit is 32.
  return RightOfView() -
         std::max(TankModeGroundUnitMovingLogic::offsetFromRightScreenSide, 0.05f * WidthOfView() + rear);
}

bool MoverState_MoveNearPoint::IsKamikaze() const { return static_cast<bool>(data.Mover().Get<IKamikazeEnemy>()); }
