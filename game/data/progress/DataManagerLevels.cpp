/*
 * Records wins of normal and bonus levels and answers questions about stars, seasons and what is
 * open. A win goes through LevelCompleted or BonusLevelCompleted, which check the index and the
 * stars, let RecordWin store the better result, and tell the rest of the game more when the level
 * had no stars before. Normal levels also move LastOpenedLevel forward, while bonus levels are
 * grouped into seasons that can bring an achievement. The star lists must have been sized by
 * InitializePlayerData, or each index counts as wrong.
 */
#include "game/data/progress/DataManager.h"

#include <numeric>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/util/Logger.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/progress/WinReports.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
bool IsStars(int value) { return value >= 0 && value <= 3; }

void TellServicesOfFirstWin(int index) {
  TellSignInTipOfProgress();
  if (AssetBundleManager::instance) AssetBundleManager::instance->CheckBundleRequirements();
  Additional::Modules::DodIrAreZezuzuvirIrarar::FirstLevelComplete(index);
}

// A season outside these five has no achievement, and RewardCompleteSeason then gives nothing.
std::optional<AchievementType> AchievementOfSeason(GameSeason season) {
  switch (season) {
    case GameSeason::Summer: return AchievementType::BonusLevelsCompleteSummer;
    case GameSeason::Autumn: return AchievementType::BonusLevelsCompleteAutumn;
    case GameSeason::Winter: return AchievementType::BonusLevelsCompleteWinter;
    case GameSeason::Spring: return AchievementType::BonusLevelsCompleteSpring;
    case GameSeason::Desert: return AchievementType::BonusLevelsCompleteDesert;
    default: return std::nullopt;
  }
}
}  // namespace

void DataManager::SetLastLevel(int value) {
  if (value < 0) return GameMessages::Report("PP returned last level value " + std::to_string(value));
  // Levels count from 0 but are reported from 1: with 90 levels, 89 is the last accepted value and
  // 90 is reported as level 91. The sum is made in long long, so the largest int does not
  // overflow.
  if (value >= allowedLevelCount)
    return GameMessages::Report("Trying to acces blocked level " + std::to_string(value + 1LL));
  LastOpenedLevel = value;
}

void DataManager::SetLevelStatistic(int index, int value) {
  if (IsIndexOf(levelStatistics, index) && IsStars(value)) levelStatistics[index] = value;
}

void DataManager::SetBonusLevelStatistic(int index, int value) {
  if (IsIndexOf(bonusLevelStatistics, index) && IsStars(value)) bonusLevelStatistics[index] = value;
}

int DataManager::GetLevelStatistics(int index) const {
  return IsIndexOf(levelStatistics, index) ? levelStatistics[index] : 0;
}
int DataManager::GetBonusLevelStatistics(int index) const {
  return IsIndexOf(bonusLevelStatistics, index) ? bonusLevelStatistics[index] : 0;
}
int DataManager::GetStarsValue() const { return std::accumulate(levelStatistics.begin(), levelStatistics.end(), 0); }

int DataManager::CorrectLastOpenedLevel() const {
  if (LastOpenedLevel < 1) return 1;
  // The last opened level counts only if the one before it has stars. With LastOpenedLevel 5,
  // stars on level 4 give 5, and no stars there give 4.
  return GetLevelStatistics(LastOpenedLevel - 1) > 0 ? LastOpenedLevel : LastOpenedLevel - 1;
}

bool DataManager::LevelCompleted(int index, int score) {
  if (!IsIndexOf(levelStatistics, index) || !IsStars(score)) return false;
  // Has to be read before RecordWin, which overwrites the stars.
  bool first = levelStatistics[index] == 0;
  if (first) {
    // The next level is opened and saved before the services hear of the win. The stars themselves
    // are stored only afterwards, by RecordWin.
    LevelFinished();
    TellServicesOfFirstWin(index);
  }
  RecordWin(levelStatistics[index], KeyAt("LevelScore_", index), score);
  if (!first) return false;
  EventManager::levelCompleted(index, false);
  if (InitController::instance && InitController::instance->ratingsController)
    InitController::instance->ratingsController->CheckRateIsUnblocked();
  TellTaskProgress(GameTaskType::NewLevelComplete, 1);
  return true;
}

void DataManager::LevelFinished() {
  // Stops at the last level: with 90 levels, 88 becomes 89 and 89 stays 89.
  LastOpenedLevel = std::min(LastOpenedLevel + 1, allowedLevelCount - 1);
  Saved::SetInt("LastOpenedLevel", LastOpenedLevel);
}

// `stars` refers to the entry in the list itself, so the assignment changes the player's record.
// Going from 1 star to 3 reports 2 collected stars and saves 3. A result that is equal or worse
// saves nothing but still counts as a completed level.
void DataManager::RecordWin(int& stars, const std::string& key, int score) {
  if (stars < score) {
    TellTaskProgress(GameTaskType::StarCollect, score - stars);
    stars = score;
    Saved::SetInt(key, score);
  }
  TellTaskProgress(GameTaskType::LevelComplete, 1);
}

bool DataManager::BonusLevelCompleted(int index, int score) {
  if (!IsIndexOf(bonusLevelStatistics, index) || !IsStars(score)) return false;
  bool first = bonusLevelStatistics[index] == 0;
  RecordWin(bonusLevelStatistics[index], KeyAt("BonusLevelScore_", index), score);
  // Comes after RecordWin, so the win just made counts towards the season. It also runs when the
  // level is won again.
  RewardCompleteSeason(GetBonusDaySeason(index));
  if (!first) return false;
  EventManager::bonusLevelCompleted(index);
  TellTaskProgress(GameTaskType::NewLevelComplete, 1);
  return true;
}

void DataManager::RewardCompleteSeason(GameSeason season) {
  std::optional<AchievementType> achievement = AchievementOfSeason(season);
  if (achievement && IsAllSeasonBonusDaysCompleted(season) && AchievementManager::instance)
    AchievementManager::instance->AchievementProgress(*achievement, AchievementRegion::OneRound, 1);
}

GameSeason DataManager::GetBonusDaySeason(int levelIndex) const {
  // Whole division puts neighbouring levels into one season. If a season had 3 levels, index 7
  // would fall into season 2.
  if (IsIndexOf(bonusLevelStatistics, levelIndex))
    return static_cast<GameSeason>(levelIndex / GameConsts::amountBonusLevelsInSeason);
  Dev::Logger::LogError("Error bonus day season. LevelIndex: " + std::to_string(levelIndex));
  // A wrong index also ends up as Summer, so the result alone does not show the error.
  // BonusLevelCompleted checks the index before it asks.
  return GameSeason::Summer;
}

// True only if the loop reaches the season's last level with a star on each one. A season that
// runs past allowedBonusLevelCount never gets there and counts as incomplete.
bool DataManager::IsAllSeasonBonusDaysCompleted(GameSeason season) const {
  int first = static_cast<int>(season) * GameConsts::amountBonusLevelsInSeason;
  int last = first + GameConsts::amountBonusLevelsInSeason - 1;
  for (int i = first; i < allowedBonusLevelCount; i++) {
    if (!IsIndexOf(bonusLevelStatistics, i)) {
      Dev::Logger::LogError("[Null-ext] Index was outside [" + std::to_string(first) + " _ " + std::to_string(last) +
                            "]");
      return false;
    }
    if (bonusLevelStatistics[i] < 1) return false;
    if (i == last) return true;
  }
  return false;
}

bool DataManager::IsHaveAvailableBonusLevel() const {
  auto won =
      std::count_if(bonusLevelStatistics.begin(), bonusLevelStatistics.end(), [](int stars) { return stars > 0; });
  // The comparison is strict, so a player who has exactly the product has no free bonus level yet.
  // With no bonus level won, a single star is enough. Stars from bonus levels are not part of
  // GetStarsValue().
  return won * GameConsts::needStarsForOpenBonusMarker < GetStarsValue();
}

}  // namespace Logic::Global
