/*
 * Finds the level after the current one for each kind of road and starts it. Choose relies on
 * Exists to turn down a missing level, so both must derive the next index alike, as the
 * controller's level index plus one. They read everything from InitController's instance, which
 * has to be there before either is called.
 */
#include "game/core/scenes/NextLevel.h"

#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/services/bundles/AssetBundleManager.h"

// The days from the 91st on arrive later.
bool NextLevel::IsDayInstalled(int index) {
  constexpr int packagedDays = 90;
  if (index >= Logic::Global::DataManager::instance->allowedLevelCount) return false;
  // Indices start at 0 and bundles are asked for by day number: index 89 is the last packaged day,
  // while index 90 needs the bundle of day 91.
  return index < packagedDays || AssetBundleManager::Instance().IsLevelLoaded(index + 1);
}

bool NextLevel::Exists() {
  using namespace Logic::Global;
  int next = InitController::instance->GetLevelIndex() + 1;
  switch (InitController::instance->levelType) {
    case LevelType::Simpl: return IsDayInstalled(next);
    case LevelType::TankMode: return next < GameMode::TankMode::TankModeManager::LevelsModel()->AmountLevels();
    case LevelType::Event: return next < GameEvents::GameEventsManager::LevelsScenariosModel()->AmountLevels();
    default: return false;
  }
}

void NextLevel::Choose() {
  if (!Exists()) return;
  InitController& game = *InitController::instance;
  int next = game.GetLevelIndex() + 1;
  switch (game.levelType) {
    case LevelType::TankMode: return game.TankModeLevelSelected(next);
    case LevelType::Event: return game.GameEventLevelSelected(next);
    // Exists has turned down the other level types, so Simpl is what comes here.
    default: return game.LevelSelected(next);
  }
}
