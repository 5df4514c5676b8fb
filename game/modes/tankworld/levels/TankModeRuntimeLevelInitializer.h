#pragma once
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"

// Least form: holds the level that is being played.
class TankModeRuntimeLevelInitializer {
 public:
  Ref<TankModeRuntimeLevel> SpawnedLevel;
};
