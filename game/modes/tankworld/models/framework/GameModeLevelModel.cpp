/*
 * Keeps the stars of each level and the last open level in memory and writes them to the saved
 * storage. A derived class first calls AllocateLevels, since both loading loops run over the sizes
 * of the tables, and then Initialize, which loads and subscribes to the end of games. For a win it
 * offers separate steps: opening the next level, raising the stars and announcing. The caller must
 * find out whether the win is the first before the stars are raised.
 */
#include "game/modes/tankworld/models/framework/GameModeLevelModel.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/progress/WinReports.h"
#include "game/data/records/GameTaskType.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameMode {
void GameModeLevelModel::AllocateLevels() {
  levelStatistics.assign(AmountLevels(), 0);
  isLevelChangedState.assign(AmountLevels(), false);
}

void GameModeLevelModel::Initialize() {
  LoadLevelStatisticesFromPlayerPrefs();
  LoadLevelStateChangedFromPlayerPrefs();
  EventManager::gameEnded.Remove(this, &GameModeLevelModel::OnGameEnded);  // a record outlives its manager
  EventManager::gameEnded.Add(this, &GameModeLevelModel::OnGameEnded);
}

void GameModeLevelModel::LoadLevelStatisticesFromPlayerPrefs() {
  for (int i = 0; i < std::ssize(levelStatistics); i++) {
    std::string key = KeyAt(LevelStatsticSaveString(), i);
    // A missing key gives 0; a number outside 0 to MostStars is dropped by SetLevelStatistic, and
    // the level keeps the 0 from AllocateLevels.
    SetLevelStatistic(
        i, Saved::Has(key) ? LoadSavedInt(key, 0, "Cannot load last score: " + key + " holds no number") : 0);
  }
  lastOpenedLevel = NearestLevel(Saved::GetInt(LastLevelSaveString()));
}

void GameModeLevelModel::LoadLevelStateChangedFromPlayerPrefs() {
  for (int i = 0; i < std::ssize(isLevelChangedState); i++)
    isLevelChangedState[i] = Saved::GetInt(KeyAt(LevelChangeStateString(), i)) == 1;
}

int GameModeLevelModel::GetLevelStatistics(int index) const {
  return IsIndexOf(levelStatistics, index) ? levelStatistics[index] : 0;
}

void GameModeLevelModel::SetLevelStatistic(int index, int value) {
  if (IsValidScore(index, value)) levelStatistics.at(index) = value;
}

void GameModeLevelModel::SetLevelStatistics(std::vector<int> statistics) {
  levelStatistics = std::move(statistics);
  levelStatistics.resize(AmountLevels());  // a saved game may come from a version with other levels
}

void GameModeLevelModel::SaveLevelStatistic(int level) const {
  Saved::SetInt(KeyAt(LevelStatsticSaveString(), level), GetLevelStatistics(level));
}

void GameModeLevelModel::SaveLastLevel() const { Saved::SetInt(LastLevelSaveString(), lastOpenedLevel); }

void GameModeLevelModel::SaveAllData() const {
  for (int level = 0; level < std::ssize(levelStatistics); level++) SaveLevelStatistic(level);
  SaveLastLevel();
}

void GameModeLevelModel::LevelFinished() {
  // Moves on from the last open level, not from the level just won, so it should run once for each
  // first win.
  lastOpenedLevel = NearestLevel(lastOpenedLevel + 1);
  SaveLastLevel();
}

bool GameModeLevelModel::IsValidScore(int index, int score) const {
  return IsIndexBelow(index, AmountLevels()) && score >= 0 && score <= MostStars;
}

void GameModeLevelModel::OpenLevelAfterFirstWin() {
  LevelFinished();
  TellSignInTipOfProgress();
  // The stars are raised after this step, so an exception from the ratings is only logged and
  // cannot stop the win from being recorded.
  try {
    if (InitController::instance && InitController::instance->ratingsController)
      InitController::instance->ratingsController->CheckRateIsUnblocked();
  } catch (const std::exception&) {
    GameMessages::Warn("Error in level completion additional");
  }
  if (AssetBundleManager::instance) AssetBundleManager::instance->CheckBundleRequirements();
}

bool GameModeLevelModel::RaiseStars(int index, int score) {
  // Only the gain counts: going from 1 star to 3 tells the tasks 2, while an equal or lower score
  // changes nothing and returns false.
  int more = score - GetLevelStatistics(index);
  if (more <= 0) return false;
  TellTaskProgress(GameTaskType::StarCollect, more);
  SetLevelStatistic(index, score);
  SaveLevelStatistic(index);
  return true;
}

void GameModeLevelModel::AnnounceWin(int index, bool isFirst) {
  TellTaskProgress(GameTaskType::LevelComplete, 1);
  // A repeated win counts for LevelComplete alone; the event and NewLevelComplete are kept for the
  // first.
  if (!isFirst) return;
  EventManager::levelCompleted(index, false);
  TellTaskProgress(GameTaskType::NewLevelComplete, 1);
}
}  // namespace Logic::Global::GameMode
