/*
 * Counts ended games and wins to decide when the rate button may come, and hands the other
 * questions to the wrapped controller. Each ended game runs GameEndedHandler, which saves the
 * level count; once a win meets the target, the button stays allowed until the next counted game
 * opens a new loop. The session's wins live in memory only, so each run needs two of them first.
 */
#include "game/meta/progression/rating/RandomLevelButtonRatingController.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/values/RangedFloat.h"
#include "runtime/storage/Saved.h"

namespace Logic::Additional {

RandomLevelButtonRatingController::RandomLevelButtonRatingController(
    std::shared_ptr<IRatingsController> initialController)
    : defaultController(std::move(initialController)) {
  EventManager::gameEnded.Add(this, &RandomLevelButtonRatingController::GameEndedHandler);
}

RandomLevelButtonRatingController::~RandomLevelButtonRatingController() {
  EventManager::gameEnded.Remove(this, &RandomLevelButtonRatingController::GameEndedHandler);
}

int RandomLevelButtonRatingController::RandomCompleteLevelsCount() {
  // The cast drops the fraction, so a draw of 7.9 gives 7.
  return static_cast<int>(RangedFloat(5, 10).Random());
}

bool RandomLevelButtonRatingController::IsOwnMode() { return ValidateLevelType(InitController::instance->levelType); }

bool RandomLevelButtonRatingController::InternalCanShowButton() {
  constexpr int firstSessionMinWinCount = 2, nextSessionsMinWinCount = 1;
  return IsOwnMode() && oneSessionWinCount >= firstSessionMinWinCount &&
         oneLoopReachedWinCount >= nextSessionsMinWinCount;
}

void RandomLevelButtonRatingController::GameEndedHandler(bool isWin) {
  if (!IsOwnMode() || !defaultController->CanShowRateButton()) return;
  // Comes before the count, so the game just ended is number 1 of the new loop. With a target of
  // 7, a loss as the seventh level changes nothing, and a win as the eighth (8 >= 7) lets the
  // button come.
  if (InternalCanShowButton()) BeginLoop();
  int finishedLevels = Saved::GetInt(PREFS_KEY_CURRENT_COUNT) + 1;
  Saved::SetInt(PREFS_KEY_CURRENT_COUNT, finishedLevels);
  if (!isWin) return;

  oneSessionWinCount++;
  if (!oleLoopTargetRandomCount)
    oleLoopTargetRandomCount = Saved::GetInt(PREFS_KEY_TARGET_COUNT, RandomCompleteLevelsCount());
  if (finishedLevels >= *oleLoopTargetRandomCount) oneLoopReachedWinCount++;
}

void RandomLevelButtonRatingController::BeginLoop() {
  oneLoopReachedWinCount = 0;
  oleLoopTargetRandomCount = RandomCompleteLevelsCount();
  Saved::SetInt(PREFS_KEY_CURRENT_COUNT, 0);
  Saved::SetInt(PREFS_KEY_TARGET_COUNT, *oleLoopTargetRandomCount);
}

}  // namespace Logic::Additional
