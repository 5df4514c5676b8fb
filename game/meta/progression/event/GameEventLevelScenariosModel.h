#pragma once
#include "game/modes/tankworld/models/framework/GameModeLevelScenariosModel.h"

namespace Logic::Global::GameEvents {
// The levels of the event. Combustible ones that follow each other are a block, which must be won without a loss.
class GameEventLevelScenariosModel : public GameMode::GameModeLevelScenariosModel {
  FIELDS(GameEventLevelScenariosModel, GameModeLevelScenariosModel)

 public:
  // An index beyond the levels stands for the nearest.
  bool IsLevelIsCombustible(int levelIndex) const;
  int GetFirstCombustibleLevelIndex(int currentLevelIndex) const;  // -1 outside a block
  int GetLastCombustibleLevelIndex(int currentLevelIndex) const;   // the level before, outside a block

 private:
  int NearestLevel(int index) const { return std::max(std::min(index, AmountLevels() - 1), 0); }
};
}  // namespace Logic::Global::GameEvents
