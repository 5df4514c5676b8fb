#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::Implementations {

void ABooster::PlayActivationSound() {
  if (!activationSoundEffect.soundName.empty()) SoundsManager::PlaySound(activationSoundEffect);
}

std::unique_ptr<IBoosterSettings> ABooster::Figures(std::vector<std::string> figures) {
  return std::make_unique<SimpleBoosterSettins>(std::move(figures));
}

std::string ABooster::Gain(float multiplier) { return FormatNumber(multiplier - 1, PERCENTAGE_FORMAT); }

}  // namespace Logic::Boosters::Implementations
