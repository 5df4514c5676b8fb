/*
 * Answers the event marker's questions about progress from the tank mode's level model, and names
 * the scene to load from its main model. Nothing is cached here, so each call sees the models as
 * they are then, and they must exist by that time.
 */
#include "game/meta/map/markers/TankModeMainMapMarker.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"

namespace Logic::Global::GameMode {
using TankMode::TankModeManager;

std::string TankModeMainMapMarker::TransitionToScene() const { return ToText(TankModeManager::MainModel()->gameScene); }
int TankModeMainMapMarker::GetLastLevel() const { return TankModeManager::LevelsModel()->LastOpenedLevel(); }
int TankModeMainMapMarker::GetAmountLevels() const { return TankModeManager::LevelsModel()->AmountLevels(); }

int TankModeMainMapMarker::GetLevelStatistics(int level) const {
  return TankModeManager::LevelsModel()->GetLevelStatistics(level);
}

void TankModeMainMapMarker::OnClickPlateLevel(int index) {
  if (LoadingScreen::instance->IsLoading()) return;  // another marker was first
  // The level is selected before the scene is loaded, so that the choice is already made when the
  // scene starts.
  InitController::instance->TankModeLevelSelected(index);
  LoadingScreen::instance->LoadScene(TransitionToScene(), true);
}

}  // namespace Logic::Global::GameMode
