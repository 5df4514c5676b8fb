/*
 * Sends the unit toward the left edge of the view while a repeating probe looks for the tank.
 * Finding the tank ends the probe and stops the mover as an arrival, whereas an obstacle stops it
 * without one, so that the drive can go on once the way is clear. Leaving the state ends the probe
 * and both subscriptions.
 */
#include "game/modes/tank/enemies/ground/MoverState_MoveToPlayerTank.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

MoverState_MoveToPlayerTank::MoverState_MoveToPlayerTank(float distance)
    : distance(distance), playerLayers(Layers::Mask({"PlayerTrackPart", "PlayerWeaponLayer"})) {}

bool MoverState_MoveToPlayerTank::IsTherePlayerInFront() const {
  // The ray starts at this distance ahead of the leading wheel and runs vertically, so a hit means
  // that the tank has reached that spot, not that it is somewhere nearer.
  RayHit hit = data.Logic().RaycastInFront(playerLayers, distance);
  return hit && hit.collider->object.HasTag("CatapultPart");
}

void MoverState_MoveToPlayerTank::InternalEnter() {
  float target = InfoGameplayController::instance->HorizontalExtendLeft();
  data.Mover().SetDestinationPosition(target);
  data.Logic().ObstacleDetected.Add(this, &MoverState_MoveToPlayerTank::OnObstacleDetected);
  data.Logic().NoObstacle.Add(this, &MoverState_MoveToPlayerTank::OnNoObstacle);
  // A unit already at the tank neither drives nor starts the probe.
  if (IsTherePlayerInFront()) return StopAtPlayer();
  if (Ref<Collider> obstacle = data.Logic().LastObstacle())
    OnObstacleDetected({obstacle});
  else
    data.Logic().DriveTo(target);
  playerChecker = InvokeDelayedRepeating(data.Mover(), 0, 0.1f, [this] {
    if (IsTherePlayerInFront()) StopAtPlayer();
  });
}

void MoverState_MoveToPlayerTank::InternalExit() {
  StopAndNullify(playerChecker);
  data.Logic().ObstacleDetected.Remove(this, &MoverState_MoveToPlayerTank::OnObstacleDetected);
  data.Logic().NoObstacle.Remove(this, &MoverState_MoveToPlayerTank::OnNoObstacle);
}

// The probe ends first, for whoever hears of the arrival may enter this state again.
void MoverState_MoveToPlayerTank::StopAtPlayer() {
  StopAndNullify(playerChecker);
  data.Mover().StopWeaponMoving(true);
}

void MoverState_MoveToPlayerTank::OnObstacleDetected(ObstacleDetectedEventArgs) {
  // The event repeats while the obstacle is there, so a unit that already stands is left alone.
  if (data.Mover().IsMoving()) data.Mover().StopWeaponMoving(false);
}

void MoverState_MoveToPlayerTank::OnNoObstacle() {
  // The destination is still the one set on entering, so the drive resumes toward the left edge.
  if (!data.Mover().IsMoving()) data.Mover().StartWeaponMoving(data.Mover().DestinationMovingPosition(), 1);
}
