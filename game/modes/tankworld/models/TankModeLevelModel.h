#pragma once
#include "game/modes/tankworld/models/framework/GameModeLevelModel.h"

namespace Logic::Global::GameMode::TankMode {
// The stars of the tank's levels, saved apart from those of the castle.
class TankModeLevelModel : public GameModeLevelModel {
  FIELDS(TankModeLevelModel, GameModeLevelModel)

 public:
  std::string LevelStatsticSaveString() const override { return ModeName() + "LevelScore_"; }
  std::string LastLevelSaveString() const override { return ModeName() + "_LastOpenedLevel"; }
  std::string LevelChangeStateString() const override { return ModeName() + "_LevelChangeState_"; }
  int AmountLevels() const override;
  void Initialize() override;

  bool IsLevelCompleted(int index) const { return GetLevelStatistics(index) > 0; }
  bool LevelCompleted(int index, int score);  // true for the level's first win

 private:
  static const std::string& ModeName();
};
}  // namespace Logic::Global::GameMode::TankMode
