/*
 * Puts a bare tank mode manager in the global place for as long as a TankProgress object lives,
 * with its own progress and 30 scenarios, and hands the place back at the end.
 */
#pragma once
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/object/Scene.h"
#include "runtime/object/SceneObject.h"

struct TankModeManagerWithoutGarage : Logic::Global::GameMode::TankMode::TankModeManager {
  FIELDS(TankModeManagerWithoutGarage, TankModeManager)
  void OnCreated() override {}
};

// Stands in for tank mode's manager where only the player's progress matters. It needs no content.
class TankProgress {
 public:
  TankProgress() {
    SceneObject& object = SceneObject::Create("TankProgress");
    Scenes::Keep(object);
    Manager::instance = &object.Add<TankModeManagerWithoutGarage>();
    Manager::instance->levelsModel = levels;
    Manager::instance->levelsScenariosModel = scenarios;
    scenarios.levelScenarios.resize(30);
  }
  ~TankProgress() {
    // Must come before the next line: once the earlier manager is back in place, this would
    // destroy that one instead.
    Destroy(Ref<SceneObject>(Manager::instance->object));
    Manager::instance = before;
  }

  void Win(int count) {
    // One star for each level won: Win(3) stores {1, 1, 1} and makes 3, the next level, the last
    // opened.
    levels.SetLevelStatistics(std::vector(count, 1));
    levels.SetLastLevel(count);
  }

 private:
  using Manager = Logic::Global::GameMode::TankMode::TankModeManager;

  // Initialised before the constructor's body runs, so it still holds the earlier manager.
  Ref<Manager> before = Manager::instance;
  Logic::Global::GameMode::TankMode::TankModeLevelModel levels;
  Logic::Global::GameMode::TankMode::TankModeLevelScenariosModel scenarios;
};
