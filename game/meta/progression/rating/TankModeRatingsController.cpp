/*
 * Answers the star check for the tank's road from that mode's own levels model.
 */
#include "game/meta/progression/rating/TankModeRatingsController.h"

#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

bool Logic::Additional::TankModeRatingsController::HasStars(int levelNumber) const {
  auto levels = Global::GameMode::TankMode::TankModeManager::LevelsModel();
  // Without a model no level has stars.
  return levels && levels->GetLevelStatistics(levelNumber - 1) > 0;
}
