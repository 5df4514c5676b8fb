#pragma once
#include "runtime/object/Component.h"

// How an enemy on wheels chooses its way in tank mode.
class ITankModeGroundUnitMovingLogic {
 public:
  virtual ~ITankModeGroundUnitMovingLogic() = default;
  virtual void Initialize() = 0;
};
INTERFACE(ITankModeGroundUnitMovingLogic)

// Least form: its unit stays where it is.
class TankModeGroundUnitMovingLogic : public Component, public ITankModeGroundUnitMovingLogic {
  FIELDS(TankModeGroundUnitMovingLogic, Component)

 public:
  void Initialize() override {}
};
