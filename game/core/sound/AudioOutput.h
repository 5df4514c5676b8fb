#pragma once
#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/audio/AudioGroup.h"

// One group of the mixer. It is as loud as the product of the factors that its requesters have set.
class AudioOutput {
 public:
  RECORD(output)

  Ref<AudioGroup> Output() const { return output; }
  ExtraValuesCollection& VolumeMultipliers();

 private:
  Ref<AudioGroup> output;
  std::optional<ExtraValuesCollection> volumeMultipliers;
};
