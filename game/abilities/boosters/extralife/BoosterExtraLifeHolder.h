#pragma once
#include "game/abilities/boosters/extralife/BoosterImpl_PlayerExtraLife.h"

namespace Logic::Boosters::Implementations {

// Keeps extra lives until they are used or the scene ends.
class BoosterExtraLifeHolder : public Component {
 public:
  int continuationCount = 1;
  FIELDS(BoosterExtraLifeHolder, Component, continuationCount)

  void Activate();  // throws outside the endless mode
  void OnDestroyed() override;

 private:
  std::optional<Model::BoosterImpl_PlayerExtraLife> impl;
};

}  // namespace Logic::Boosters::Implementations
