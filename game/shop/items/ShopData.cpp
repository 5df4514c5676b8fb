/*
 * Decides whether a good's opening level is won, from the castle's statistics or the tank's
 * levels.
 */
#include "game/shop/items/ShopData.h"

#include "game/data/progress/DataManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

bool ShopData::CanPurchase() const {
  // A negative index returns before the statistics are asked.
  return opensAtLevel < 0 || Logic::Global::DataManager::instance->GetLevelStatistics(opensAtLevel) > 0;
}

// With 10 levels, index 9 gives true and 10 gives false.
bool ShopData::HasTankLevel(int index) {
  return index < Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel()->AmountLevels();
}

bool ShopData::IsOpeningTankLevelWon() const {
  return Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel()->IsLevelCompleted(opensAtLevel);
}
