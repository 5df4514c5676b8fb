#include "game/level/statistics/StatisticController.h"

#include "game/core/events/EventManager.h"

namespace Logic::Global {

void StatisticController::SetCoinsValueInLevel(int value) {
  coinsAmountInLevel = value;
  EventManager::TriggerEvent(GameEventType::ON_GAME_GOLD_CHANGE);
}

void StatisticController::SetCoinsAmountEarnedByStars(int value) {
  coinsAmountEarnedByStars = value;
  EventManager::MoneyEarnedByStarsChaned(value);
}

int StatisticController::AccuracyInLevel() const {
  if (numberOfShellsInLevel == 0) return 0;
  return std::clamp(amountHitWithWeapon * 100 / numberOfShellsInLevel, 0, 100);
}

void StatisticController::SetLostCause(::LostCause cause) {
  if (lostCause == ::LostCause::None) lostCause = cause;
}

void StatisticController::ResetStatisticLevel() {
  numberOfShellsInLevel = amountHitWithWeapon = amountBonusPercentageAccuracy = amountCharacterHit = 0;
  doubleMurdersInLevel = enemiesKilledInLevel = 0;
  CoinsAmountForKilledEnemies = CoinsAmountForStars = CoinsAmountPurchasedProjectiles = 0;
  coinsAmountInLevel = coinsAmountInSubLevel = coinsAmountEarnedByStars = mpProjectileDestroyed = 0;
  numberOfSkillsInLevel = WastedNonFreeProjectiles = WastedSubWeapons = ContinuationPrice = 0;
  Continuated = false;
  lostCause = ::LostCause::None;
  LevelStatisticsReset();
}

}  // namespace Logic::Global
