#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameMode {
// How far the player has come in a mode, and with how many stars. Read from the saved values once; from then on each
// change is written at once. Levels count from 0.
class GameModeLevelModel : public Asset {
  FIELDS(GameModeLevelModel, Asset)

 public:
  static constexpr int MostStars = 3;

  virtual std::string LevelStatsticSaveString() const = 0;
  virtual std::string LastLevelSaveString() const = 0;
  virtual std::string LevelChangeStateString() const = 0;
  virtual int AmountLevels() const = 0;
  virtual void Initialize();  // after AllocateLevels
  virtual void OnGameEnded(bool /*isWin*/) {}

  int LastOpenedLevel() const { return lastOpenedLevel; }
  int GetLastLevel() const { return lastOpenedLevel; }
  void SetLastLevel(int value) { lastOpenedLevel = value; }  // without saving
  void LevelFinished();                                      // opens the next one, if there is one

  int GetLevelStatistics(int index) const;
  std::vector<int> GetAllLevelStatistics() const { return levelStatistics; }
  // Without saving. What cannot be is ignored.
  void SetLevelStatistic(int index, int value);
  void SetLevelStatistics(std::vector<int> statistics);  // the levels that it lacks have no stars

  void SaveLevelStatistic(int level) const;
  void SaveLastLevel() const;
  void SaveAllData() const;

 protected:
  void AllocateLevels();
  void LoadLevelStatisticesFromPlayerPrefs();
  void LoadLevelStateChangedFromPlayerPrefs();

  // The steps of a win, in their order; a mode puts its own between them.
  bool IsValidScore(int index, int score) const;
  void OpenLevelAfterFirstWin();
  bool RaiseStars(int index, int score);  // false when the level had as many
  static void AnnounceWin(int index, bool isFirst);

  std::vector<int> levelStatistics;
  std::vector<bool> isLevelChangedState;  // its stars have changed, and the map has not yet shown it
  int lastOpenedLevel = 0;

 private:
  int NearestLevel(int index) const { return std::clamp(index, 0, std::max(AmountLevels() - 1, 0)); }
};
}  // namespace Logic::Global::GameMode
