/*
 * Records a win in a tank level: a valid score first moves the last open level on if this one had
 * no stars, then raises the stars, and last announces the win. The base class keeps and saves the
 * numbers, under keys that start with the mode's name.
 */
#include "game/modes/tankworld/models/TankModeLevelModel.h"

#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/achievements/AchievementToNotRollOver.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

namespace Logic::Global::GameMode::TankMode {
const std::string& TankModeLevelModel::ModeName() {
  Ref<TankModeModel> model = TankModeManager::MainModel();
  return (model ? model : Content::Load<TankModeModel>(TankModeModel::PackagedPath))->modeName;
}

int TankModeLevelModel::AmountLevels() const { return TankModeManager::LevelsScenariosModel()->AmountLevels(); }

void TankModeLevelModel::Initialize() {
  // The base loads into tables of this size, so they must be allocated first.
  AllocateLevels();
  GameModeLevelModel::Initialize();
}

bool TankModeLevelModel::LevelCompleted(int index, int score) {
  if (!IsValidScore(index, score)) return false;
  // Must be read before RaiseStars, which stores the score that IsLevelCompleted looks at.
  bool isFirst = !IsLevelCompleted(index);
  if (isFirst) {
    OpenLevelAfterFirstWin();
    Additional::Modules::DodIrAreZezuzuvirIrarar::FirstLevelComplete(index);
  }
  // RaiseStars is false for a repeated top score, so a level counts once towards the achievement.
  if (RaiseStars(index, score) && score == MostStars)
    AchievementManager::Instance().AchievementProgress(AchievementType::TM_PerfectLevelComplete,
                                                       AchievementRegion::AllGame, 1);
  AchievementToNotRollOver::LevelCompleted();
  AnnounceWin(index, isFirst);
  return isFirst;
}
}  // namespace Logic::Global::GameMode::TankMode
