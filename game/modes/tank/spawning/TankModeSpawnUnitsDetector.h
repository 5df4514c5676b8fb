#pragma once
#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"

// Least form: fires each trigger that the right edge of the view has reached.
class TankModeSpawnUnitsDetector : public Component {
  FIELDS(TankModeSpawnUnitsDetector, Component)

 public:
  void OnFrame() override {
    if (!TankModeLevelLogic::Instance->CurrentPlayerTank) return;
    const auto& triggers = TankModeLevelLogic::Instance->SpawnedLevel()->EnemySpawnTriggers;
    for (size_t i = 0; i < triggers.size(); i++)
      if (InfoGameplayController::instance->HorizontalExtendRight() >= triggers[i]->transform.Position().x)
        triggers[i]->OnTriggered(i + 1 < triggers.size() ? triggers[i + 1] : nullptr);
  }
};
