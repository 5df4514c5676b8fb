#pragma once
#include "game/modes/tankworld/models/framework/GameModeLevelModel.h"

namespace Logic::Global::GameEvents {
// The player's progress in the event. A combustible block burns down as soon as he enters one of its open levels, and
// is given back when he wins that: so leaving the game in time saves nothing.
class GameEventLevelModel : public GameMode::GameModeLevelModel {
  FIELDS(GameEventLevelModel, GameModeLevelModel)

 public:
  std::string LevelStatsticSaveString() const override;
  std::string LastLevelSaveString() const override;
  std::string LevelChangeStateString() const override;
  int AmountLevels() const override;
  void Initialize() override;
  void OnGameEnded(bool isWin) override;

  bool LevelCompleted(int index, int score);  // true for the level's first win
  int GetCorrectLastLevel() const;            // how many are won
  void SetLastLevel(int value);               // checks and saves it

  bool IsLevelChangedState(int levelId) const { return isLevelChangedState.at(levelId); }
  void SetLevelStateChanged(int levelId, bool isChanged);
  void ResetCombustibleLevelsBlock(int actualLevelIndex);
  void RestoreCombustibleLevelsBlock(int actualLevelIndex);

  void ClearData();

 private:
  int FirstLevelAtStake(int actualLevelIndex) const;  // -1 when this level puts none at stake
  void ChangeStars(int level, int stars);
};
}  // namespace Logic::Global::GameEvents
