#pragma once
#include "game/modes/tank/enemies/ground/ATankModeGroundEnemyMoveState.h"

// Drives into the right part of the view, and then to and fro around an anchor. A kamikaze drives at the tank instead.
class MoverState_MoveNearPoint : public ATankModeGroundEnemyMoveState {
 public:
  std::function<float()> AnchorPointProvider = [this] { return data.StartingPoint(); };
  float MoveRange = 2.5f;  // it roams over the width of the view divided by this

 protected:
  void InternalEnter() override;
  void InternalExit() override;

 private:
  void OnObstacleDetected(ObstacleDetectedEventArgs);
  void OnArrivedAtDestinationPoint();
  Routine MoveToNextPointDelay(float delay);
  float FirstTarget() const;
  float NextTarget() const;
  float RightmostTarget() const;
  bool IsKamikaze() const;

  RoutineHandle nextMove;
};
