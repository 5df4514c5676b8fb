#include "game/abilities/boosters/heal/BoosterHealStickmanContinuous.h"

#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/model/BoosterEffects.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealStickmanContinuous::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealStickmanContinuous::PlayActivationSound() {
  ABooster::PlayActivationSound();
  PlayLater(this, fxSound, 0.5f);
}

void BoosterHealStickmanContinuous::InitializeImplementation() {
  impl.emplace();
  impl->Effect = Model::EffectsType::BoosterHealingPotion;
}

void BoosterHealStickmanContinuous::OnCooldownEnded() {
  impl->HealPercentage = healPercentage;
  impl->UseSameScalerForAllCharacters = useSameScalerForAlStickmans;
  impl->Activate();
}

void BoosterHealStickmanContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
