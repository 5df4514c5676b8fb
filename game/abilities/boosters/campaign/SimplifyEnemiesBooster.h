#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/scenes/InitController.h"

namespace Logic::Boosters::Implementations {

// The level counts as simplified for as long as this is there.
class SimplifyEnemiesBooster : public ABooster {
  FIELDS(SimplifyEnemiesBooster, ABooster)

 public:
  void Activate() override { InitController::instance->PushForceSimplificationStack(object.Id()); }

 protected:
  void Teardown() override {
    if (InitController::instance) InitController::instance->PopForceSimplificationStack(object.Id());
  }
};

}  // namespace Logic::Boosters::Implementations
