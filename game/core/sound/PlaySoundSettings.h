#pragma once
#include "game/core/sound/SoundChance.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundOptions.h"
#include "game/core/values/RangedFloat.h"

// A sound as content chooses it for a component, a little different each time.
struct PlaySoundSettings {
  SoundName soundName;
  int maxAmounfOnScene = 0;
  RangedFloat volume = 1;
  RangedFloat pitch = 1;
  RECORD(soundName, maxAmounfOnScene, volume, pitch)

  SoundOptions Draw() const {
    auto draw = [](RangedFloat range) { return SoundChance().Range(range.minValue, range.maxValue); };
    return {.volume = draw(volume), .maxAmountOnScene = maxAmounfOnScene, .pitch = draw(pitch)};
  }
};
