#pragma once
#include "game/core/sound/PlaySoundSettings.h"

namespace Logic::Boosters::Implementations {

// The drone of a booster that makes shots stronger. It sets in after half a second, and fades out after five.
class BuffSound {
 public:
  void Start(Ref<Component> booster, const PlaySoundSettings& sound);
  void Stop();

 private:
  PlaySoundSettings playing;
  int id = 0;
  RoutineHandle starter, soundDisabler;
};

}  // namespace Logic::Boosters::Implementations
