#pragma once
#include "runtime/object/Ref.h"

class LevelData;

namespace Logic::Global {

// What a level loses when the player has switched weather off: nothing, for its weather is a part of its fight.
class LevelDataExtensions {
 public:
  static bool IsWeatherEnabled(Ref<LevelData>) { return false; }
  static void DisableWeather(Ref<LevelData>) {}
  static bool IsDarkModeEnabled(Ref<LevelData>) { return false; }
};

}  // namespace Logic::Global
