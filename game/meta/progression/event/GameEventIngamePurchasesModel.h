#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameEvents {
// Least form: it sells nothing yet.
class GameEventIngamePurchasesModel : public Asset {
  FIELDS(GameEventIngamePurchasesModel, Asset)

 public:
  void OnArtifactsPurchased(const std::string& /*productId*/) {}
};
}  // namespace Logic::Global::GameEvents
