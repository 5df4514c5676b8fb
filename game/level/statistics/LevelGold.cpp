/*
 * Pays out gold earned in play and keeps the level's counters in step with it. Ordinary gold goes
 * to the player's savings at once, while a secret level's gold only gathers in
 * earnedGoldInSecretLevel, from which LevelResult::OweLevel later takes it.
 */
#include "game/level/statistics/LevelGold.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/WeaponTestDriveManager.h"

using Logic::Global::StatisticController;

void LevelGold::Pay(int amount) {
  if (WeaponTestDriveManager::IsInTestDrive()) return;
  StatisticController& level = StatisticController::Instance();
  if (InitController::instance && InitController::instance->levelType == LevelType::Secret) {
    level.earnedGoldInSecretLevel += amount;
  } else {
    EventManager::moneyPopup(amount);
    Logic::Global::DataManager::instance->AddMoney(amount, true);
  }
  // Both kinds of level count here. The setter also raises the event that the gold has changed,
  // which a direct write would not.
  level.SetCoinsValueInLevel(level.CoinsValueInLevel() + amount);
  level.coinsAmountInSubLevel += amount;
}

void LevelGold::PayForKill(int amount) {
  Pay(amount);
  StatisticController::Instance().CoinsAmountForKilledEnemies += amount;
}
