#include "game/abilities/boosters/extralife/BoosterExtraLife.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterExtraLife::Settings() const {
  return Figures({std::to_string(continuationCount)});
}

void BoosterExtraLife::Activate() {
  Ref<BoosterExtraLifeHolder> holder = Copy(adapterTemplate);
  holder->continuationCount = continuationCount;
  holder->Activate();
  PlayActivationSound();
  PlayLater(holder, fxSound, 0.5f);
}

}  // namespace Logic::Boosters::Implementations
