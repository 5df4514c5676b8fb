#pragma once
#include "runtime/object/Enum.h"

// What a pause does: it holds Default and Fx, but a Default sound that begins within it is heard. Ui is always heard.
ENUM(SoundChanel, Default, Fx, Ui)

enum class SoundRepeat { Once, Loop };

// How a sound is played.
struct SoundOptions {
  float volume = 1;
  int maxAmountOnScene = 0;  // of this name at once; 0: any number
  float pitch = 1;
  SoundChanel chanell = SoundChanel::Default;
};
