#pragma once
#include "runtime/math/Random.h"

// What varies a sound: its file, volume and pitch. With the game's shared chance, each new sound would change the fights.
inline Random& SoundChance() {
  static Random random;
  return random;
}
