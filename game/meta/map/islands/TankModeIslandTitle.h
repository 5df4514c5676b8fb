#pragma once
#include "game/modes/tankworld/models/TankModeManager.h"

// The name on the tank's island, for as long as that is locked.
class TankModeIslandTitle : public Component {
  FIELDS(TankModeIslandTitle, Component)

 public:
  void OnStart() override {
    if (Logic::Global::GameMode::TankMode::TankModeManager::IsTankModeAvailable) object.SetActive(false);
  }
};
