/*
 * Adds two event settings to the common level scenario: whether the level is combustible, and its
 * dark mode settings. IGameEventLevel lets a caller ask the first without knowing the scenario
 * class.
 */
#pragma once
#include "game/modes/tankworld/models/framework/GameModeLevelScenario.h"

namespace Logic::Global::GameEvents {
class IGameEventLevel {
 public:
  virtual ~IGameEventLevel() = default;
  virtual bool IsCombustible() const = 0;
};

// One level of the seasonal event.
class GameEventsLevelScenario : public GameMode::GameModeLevelScenario, public IGameEventLevel {
 public:
  bool isCombustible = false;
  DarkModeContainer darkModeContainer;
  FIELDS(GameEventsLevelScenario, GameModeLevelScenario, isCombustible, darkModeContainer)

  bool IsCombustible() const override { return isCombustible; }
};
}  // namespace Logic::Global::GameEvents
