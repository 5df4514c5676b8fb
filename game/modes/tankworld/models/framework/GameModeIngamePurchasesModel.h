#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameMode {
// What a mode sells within its own levels.
class GameModeIngamePurchasesModel : public Asset {
  FIELDS(GameModeIngamePurchasesModel, Asset)
};
}  // namespace Logic::Global::GameMode
