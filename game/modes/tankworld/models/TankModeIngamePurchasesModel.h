#pragma once
#include "game/modes/tankworld/models/framework/GameModeIngamePurchasesModel.h"

namespace Logic::Global::GameMode::TankMode {
// Tank mode sells nothing within its levels.
class TankModeIngamePurchasesModel : public GameModeIngamePurchasesModel {
  FIELDS(TankModeIngamePurchasesModel, GameModeIngamePurchasesModel)
};
}  // namespace Logic::Global::GameMode::TankMode
