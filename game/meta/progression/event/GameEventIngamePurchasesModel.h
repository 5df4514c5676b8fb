#pragma once
#include "game/modes/tankworld/models/framework/GameModeIngamePurchasesModel.h"

namespace Logic::Global::GameEvents {
// Least form: it sells nothing yet.
class GameEventIngamePurchasesModel : public GameMode::GameModeIngamePurchasesModel {
  FIELDS(GameEventIngamePurchasesModel, GameModeIngamePurchasesModel)

 public:
  void OnArtifactsPurchased(const std::string& /*productId*/) {}
};
}  // namespace Logic::Global::GameEvents
