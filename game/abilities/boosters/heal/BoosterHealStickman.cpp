#include "game/abilities/boosters/heal/BoosterHealStickman.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealStickman::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealStickman::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  impl->HealPercentage = healPercentage;
  impl->UseSameScalerForAllCharacters = useSameScalerForAlStickmans;
  impl->Activate();
}

void BoosterHealStickman::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
