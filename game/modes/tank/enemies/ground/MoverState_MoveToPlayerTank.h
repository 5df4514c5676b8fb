#pragma once
#include "game/modes/tank/enemies/ground/ATankModeGroundEnemyMoveState.h"

// Drives left until the tank is so far ahead of its leading wheel; that counts as its arrival.
class MoverState_MoveToPlayerTank : public ATankModeGroundEnemyMoveState {
 public:
  explicit MoverState_MoveToPlayerTank(float distance);

  bool IsTherePlayerInFront() const;

 protected:
  void InternalEnter() override;
  void InternalExit() override;

 private:
  void OnObstacleDetected(ObstacleDetectedEventArgs);
  void OnNoObstacle();
  void StopAtPlayer();

  RoutineHandle playerChecker;
  float distance;
  int playerLayers;
};
