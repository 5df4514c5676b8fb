/*
 * Keeps the event's stars and last opened level, in memory and in storage under keys that begin
 * with the mode's name. A combustible block is emptied by ResetCombustibleLevelsBlock and refilled
 * by RestoreCombustibleLevelsBlock when OnGameEnded reports a win. Both ask FirstLevelAtStake,
 * which finds nothing once the level in play has stars, so OnGameEnded must come before
 * LevelCompleted.
 */
#include "game/meta/progression/event/GameEventLevelModel.h"

#include "game/core/scenes/InitController.h"
#include "game/data/progress/SavedInt.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameEvents {
// The three prefixes differ in their underscores, and changing one would cut the player off from
// what is stored under it.
std::string GameEventLevelModel::LevelStatsticSaveString() const {
  return GameEventsManager::ModeName() + "LevelScore_";
}
std::string GameEventLevelModel::LastLevelSaveString() const {
  return GameEventsManager::ModeName() + "_LastOpenedLevel";
}
std::string GameEventLevelModel::LevelChangeStateString() const {
  return GameEventsManager::ModeName() + "_LevelChangeState_";
}

int GameEventLevelModel::AmountLevels() const {
  // When the manager has no scenarios model, the count comes from the packaged one.
  auto scenarios = GameEventsManager::LevelsScenariosModel();
  return (scenarios ? scenarios : Content::Load<GameEventLevelScenariosModel>("Model/Level Scenarios Model"))
      ->AmountLevels();
}

void GameEventLevelModel::Initialize() {
  AllocateLevels();
  GameModeLevelModel::Initialize();
}

bool GameEventLevelModel::LevelCompleted(int index, int score) {
  if (!IsValidScore(index, score)) return false;
  // Read before RaiseStars, which would make a first win look like a repeated one.
  bool isFirst = GetLevelStatistics(index) == 0;
  if (isFirst) OpenLevelAfterFirstWin();
  RaiseStars(index, score);
  AnnounceWin(index, isFirst);
  return isFirst;
}

int GameEventLevelModel::GetCorrectLastLevel() const {
  // With 10 levels, index 9 open but not won gives 9; once it has stars the result is 10.
  bool isAllWon = lastOpenedLevel + 1 == AmountLevels() && GetLevelStatistics(lastOpenedLevel) > 0;
  return isAllWon ? AmountLevels() : lastOpenedLevel;
}

void GameEventLevelModel::SetLastLevel(int value) {
  if (value < 0) return GameMessages::Report("PP returned last level value " + std::to_string(value));
  // The last valid index is AmountLevels() - 1. The long literal keeps value + 1 from overflowing
  // at the largest int.
  if (value >= AmountLevels())
    return GameMessages::Report("Trying to acces blocked level " + std::to_string(value + 1LL));
  lastOpenedLevel = value;
  SaveLastLevel();
}

void GameEventLevelModel::SetLevelStateChanged(int levelId, bool isChanged) {
  isLevelChangedState.at(levelId) = isChanged;
  Saved::SetInt(KeyAt(LevelChangeStateString(), levelId), isChanged);
}

int GameEventLevelModel::FirstLevelAtStake(int actualLevelIndex) const {
  if (GetLevelStatistics(actualLevelIndex) > 0) return -1;
  return GameEventsManager::LevelsScenariosModel()->GetFirstCombustibleLevelIndex(actualLevelIndex);
}

void GameEventLevelModel::ChangeStars(int level, int stars) {
  SetLevelStatistic(level, stars);
  SaveLevelStatistic(level);
  SetLevelStateChanged(level, true);
}

void GameEventLevelModel::ResetCombustibleLevelsBlock(int actualLevelIndex) {
  int first = FirstLevelAtStake(actualLevelIndex);
  if (first < 0) return;
  int last = GameEventsManager::LevelsScenariosModel()->GetLastCombustibleLevelIndex(first);
  // With levels 3 to 5 as the block, a call for 5 clears all three and makes 3 the last opened.
  for (int level = first; level <= last; level++) ChangeStars(level, 0);
  SetLastLevel(first);
}

void GameEventLevelModel::RestoreCombustibleLevelsBlock(int actualLevelIndex) {
  int first = FirstLevelAtStake(actualLevelIndex);
  if (first < 0) return;
  // Winning 5 in that block gives 3 and 4 full stars again. Level 5 itself is left to
  // LevelCompleted, and a win of 3 has no stars to give back.
  for (int level = first; level < actualLevelIndex; level++) ChangeStars(level, MostStars);
  SetLastLevel(std::max(actualLevelIndex, 0));
}

// This comes before the win is recorded, so the level that was won has no stars yet.
void GameEventLevelModel::OnGameEnded(bool isWin) {
  Ref<GameEventModel> event = GameEventsManager::MainModel();
  if (isWin && event && IsActiveScene(event->gameScene))
    RestoreCombustibleLevelsBlock(InitController::instance->currentMapLevel);
}

void GameEventLevelModel::ClearData() {
  constexpr int mostPresents = 20;
  levelStatistics.assign(AmountLevels(), 0);
  for (int level = 0; level < AmountLevels(); level++) Saved::Remove(KeyAt(LevelStatsticSaveString(), level));
  lastOpenedLevel = 0;
  Saved::Remove(LastLevelSaveString());
  // Presents are removed by id from 0 to 19; ids above that would keep their keys.
  for (int id = 0; id < mostPresents; id++)
    Saved::Remove(KeyAt(GameEventPresentsModel::PresentsStatusSaveString(), id));
  if (GameEventsManager::instance) GameEventsManager::instance->presentsModel->ResetPresentsData();
}
}  // namespace Logic::Global::GameEvents
