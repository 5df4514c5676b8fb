/*
 * Keeps the figures of the current level, announces changes of its coins, and clears everything
 * between levels. In the Christmas level a routine also counts the seconds played.
 */
#include "game/level/statistics/StatisticController.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/level/LevelLogic.h"

namespace Logic::Global {

void StatisticController::SetCoinsValueInLevel(int value) {
  coinsAmountInLevel = value;
  EventManager::TriggerEvent(GameEventType::ON_GAME_GOLD_CHANGE);
}

void StatisticController::SetCoinsAmountEarnedByStars(int value) {
  coinsAmountEarnedByStars = value;
  EventManager::MoneyEarnedByStarsChaned(value);
}

// Rounds down: 7 hits out of 9 shots give 77. A level without shots gives 0 and avoids a division
// by zero.
int StatisticController::AccuracyInLevel() {
  if (numberOfShellsInLevel == 0) return accuracy = 0;
  return accuracy = std::clamp(amountHitWithWeapon * 100 / numberOfShellsInLevel, 0, 100);
}

void StatisticController::SetLostCause(::LostCause cause) {
  if (lostCause == ::LostCause::None) lostCause = cause;
}

void StatisticController::ResetStatisticLevel() {
  // Assigning only the base part clears every field of LevelCounters, including any added later,
  // and leaves this class's own fields alone. Those that belong to a level are cleared by hand
  // below.
  static_cast<LevelCounters&>(*this) = {};
  coinsAmountInLevel = coinsAmountEarnedByStars = 0;
  lostCause = ::LostCause::None;
  // Stopped before a new one starts, or two routines would count the same seconds.
  timeCounter.Stop();
  if (IsActiveScene(SceneIndex::ChristmasLevelScene)) timeCounter = StartRoutine(CountWastedTime());
  // Comes last, so that listeners read the cleared values.
  LevelStatisticsReset();
}

Routine StatisticController::CountWastedTime() {
  while (true) {
    co_await Seconds(1);
    Ref<InfoGameplayController> info = InfoGameplayController::instance;
    // Seconds without a running level, or after its end, do not count.
    if (info && info->levelLogic && !info->levelLogic->IsGameEnded) amountWastedTimeInLevel++;
  }
}

}  // namespace Logic::Global
