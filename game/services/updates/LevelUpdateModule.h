#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/core/util/CoreModule.h"

// Least form: no level has an update.
class LevelUpdateModule : public CoreModule {
  FIELDS(LevelUpdateModule, CoreModule)

 public:
  static bool IsUpdatedLevel(int /*levelIndex*/, LevelType) { return false; }
  static int CurrentUpdateVersion() { return 0; }
  static bool BundleProcessingEnded() { return false; }
  template <class T>
  static Ref<T> GetLevelData(int /*levelIndex*/, LevelType) {
    return nullptr;
  }
};
