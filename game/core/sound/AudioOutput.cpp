#include "game/core/sound/AudioOutput.h"

ExtraValuesCollection& AudioOutput::VolumeMultipliers() {
  if (volumeMultipliers) return *volumeMultipliers;
  // With the natural logarithm a fade falls faster than its factor does, as the ear expects.
  volumeMultipliers.emplace().CollectionChanged.Add(output, [group = output](ExtraValuesCollection& factors) {
    group->decibels = 20 * std::log(std::clamp(factors.Multiplier(), 0.001f, 1.0f));
  });
  return *volumeMultipliers;
}
