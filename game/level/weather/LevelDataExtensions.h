#pragma once
#include "runtime/object/Ref.h"

class LevelData;

namespace Logic::Global {
// Least form: no level counts as one whose weather can be switched off.
class LevelDataExtensions {
 public:
  static bool IsWeatherEnabled(Ref<LevelData>) { return false; }
  static void DisableWeather(Ref<LevelData>) {}
};
}  // namespace Logic::Global
