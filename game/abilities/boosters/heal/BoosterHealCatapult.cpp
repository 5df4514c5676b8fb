#include "game/abilities/boosters/heal/BoosterHealCatapult.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealCatapult::Settings() const {
  return Figures({Percent(helPercentage.Avg())});
}

void BoosterHealCatapult::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  impl->HealPercentage = helPercentage;
  impl->Activate();
}

void BoosterHealCatapult::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
