#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global {
// Least form: weather is always allowed.
class WeatherManager : public Singleton<WeatherManager> {
  FIELDS(WeatherManager, Singleton)

 public:
  bool IsWeatherEnabled() const { return true; }
};
}  // namespace Logic::Global
