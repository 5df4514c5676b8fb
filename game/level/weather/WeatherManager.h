#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
// Least form: keeps the player's choice whether there is weather.
class WeatherManager : public Singleton<WeatherManager> {
  FIELDS(WeatherManager, Singleton)

 public:
  static constexpr const char* IsWeatherEnabledPrefsKey = "WeatherManager-IsWeatherEnabledPrefsKey";

  bool IsWeatherEnabled() const { return Saved::GetInt(IsWeatherEnabledPrefsKey, 1) == 1; }
  void SetIsWeatherEnabled(bool enabled) { Saved::SetInt(IsWeatherEnabledPrefsKey, enabled); }
};
}  // namespace Logic::Global
