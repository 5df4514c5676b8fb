/*
 * Gives boosters their common helpers: sounds, at once or after a delay, and the figures for their
 * descriptions. A delayed sound runs on a host component, which the caller chooses by how long the
 * sound must be able to wait.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/Wording.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::Implementations {

void ABooster::PlayActivationSound() {
  if (!activationSoundEffect.soundName.empty()) SoundsManager::PlaySound(activationSoundEffect);
}

void ABooster::PlaySounds(const PlaySoundSettings& first, const PlaySoundSettings& second, float delay) {
  SoundsManager::PlaySound(first);
  PlayLater(CoroutineHolder::OneScene(), second, delay);
}

void ABooster::PlayLater(Ref<Component> host, const PlaySoundSettings& sound, float delay) {
  // The settings are copied into the lambda, since the caller's may be gone when the delay is
  // over.
  InvokeDelayed(host, delay, [sound] { SoundsManager::PlaySound(sound); });
}

std::string ABooster::Percent(float share) { return FormatNumber(share * 100, PERCENTAGE_FORMAT_INT); }

std::unique_ptr<IBoosterSettings> ABooster::Figures(std::vector<std::string> figures) {
  return std::make_unique<SimpleBoosterSettins>(std::move(figures));
}

std::string ABooster::Gain(float multiplier) {
  // Only the part above 1 is a gain: 1.5 leaves 0.5, which this format itself turns into 50%,
  // whereas Percent has to multiply.
  return Wording::Percent(FormatNumber(multiplier - 1, PERCENTAGE_FORMAT));
}

}  // namespace Logic::Boosters::Implementations
