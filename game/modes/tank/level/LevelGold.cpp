/*
 * Pays out gold within a tank level: the amount pops up on screen, goes to the player's money and
 * is added to the level's counts.
 */
#include "game/modes/tank/level/LevelGold.h"

#include "game/core/events/EventManager.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"

using Logic::Global::StatisticController;

void LevelGold::Pay(int amount) {
  EventManager::moneyPopup(amount);
  Logic::Global::DataManager::instance->AddMoney(amount, true);
  StatisticController& level = StatisticController::Instance();
  level.SetCoinsValueInLevel(level.CoinsValueInLevel() + amount);
  level.coinsAmountInSubLevel += amount;
}

void LevelGold::PayForKill(int amount) {
  Pay(amount);
  // Only a count, not a second payment: a kill worth 10 adds 10 to the money and 10 here.
  StatisticController::Instance().CoinsAmountForKilledEnemies += amount;
}
