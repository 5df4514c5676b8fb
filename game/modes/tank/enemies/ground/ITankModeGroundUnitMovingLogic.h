#pragma once
#include "runtime/object/Type.h"

class TankModeGroundUnitMovingLogic;

// How an enemy on wheels chooses its way in tank mode.
class ITankModeGroundUnitMovingLogic {
 public:
  virtual ~ITankModeGroundUnitMovingLogic() = default;
  virtual void Initialize() = 0;  // once, when its level is built
};
INTERFACE(ITankModeGroundUnitMovingLogic)

// A unit that gives its moving logic states of its own.
class ITankModeGroundUnitMovingLogicStateMachineInitializer {
 public:
  virtual ~ITankModeGroundUnitMovingLogicStateMachineInitializer() = default;
  virtual void Initialize(TankModeGroundUnitMovingLogic& logic) = 0;
};
INTERFACE(ITankModeGroundUnitMovingLogicStateMachineInitializer)
