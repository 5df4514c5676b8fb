#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameEvents {

// Least form: the player has no resurrect stones.
class GameEventArtifactsModel : public Asset {
  FIELDS(GameEventArtifactsModel, Asset)

 public:
  int GetAmountArtifacts() const { return 0; }
};

}  // namespace Logic::Global::GameEvents
