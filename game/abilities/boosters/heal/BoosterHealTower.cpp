#include "game/abilities/boosters/heal/BoosterHealTower.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealTower::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealTower::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  impl->HealPercentage = healPercentage;
  impl->Activate();
}

void BoosterHealTower::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
