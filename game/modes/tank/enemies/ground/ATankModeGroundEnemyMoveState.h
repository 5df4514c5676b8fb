/*
 * Defines what a move state must offer and a base that fixes the order of its steps: Enter and
 * Exit first run the derived class's own part and then raise their event, so a listener finds that
 * work already done.
 */
#pragma once
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

// One way in which an enemy on wheels moves. Only the current one listens to its unit.
class ITankModeGroundEnemyMoveState {
 public:
  using MoverData = TankModeGroundUnitMovingLogic::MoverData;
  using ObstacleDetectedEventArgs = TankModeGroundUnitMovingLogic::ObstacleDetectedEventArgs;

  virtual ~ITankModeGroundEnemyMoveState() = default;
  virtual void Initialize(MoverData data) = 0;
  virtual void Enter() = 0;
  virtual void Exit() = 0;

  Event<> Entered, Exited;
};

class ATankModeGroundEnemyMoveState : public ITankModeGroundEnemyMoveState {
 public:
  // Has to come before Enter, as a default MoverData has no logic behind it for its accessors to
  // dereference.
  void Initialize(MoverData ofUnit) override { data = ofUnit; }
  void Enter() override {
    InternalEnter();
    Entered();
  }
  void Exit() override {
    InternalExit();
    Exited();
  }
  const MoverData& Data() const { return data; }

 protected:
  virtual void InternalEnter() = 0;
  virtual void InternalExit() = 0;

  MoverData data;
};
