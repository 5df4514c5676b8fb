#pragma once
#include "game/modes/tankworld/models/framework/GameModeLevelScenariosModel.h"

namespace Logic::Global::GameMode::TankMode {
// The tank's levels in their order: each a TankModeLevelData.
class TankModeLevelScenariosModel : public GameModeLevelScenariosModel {
 public:
  int amountLevelsInBuild = 30;
  FIELDS(TankModeLevelScenariosModel, GameModeLevelScenariosModel, amountLevelsInBuild)
};
}  // namespace Logic::Global::GameMode::TankMode
