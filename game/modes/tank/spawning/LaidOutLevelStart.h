#pragma once
#include "game/core/events/Hashtable.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"

// Whether the game that has started is a level of tank mode with a template, and so with marks to watch.
inline bool IsLaidOutLevelStart(const Hashtable& args) {
  return args.Has("scene") &&
         args.Get<SceneIndex>("scene") == Logic::Global::GameMode::TankMode::TankModeManager::MainModel()->gameScene &&
         args.Get<bool>("isManual");
}
