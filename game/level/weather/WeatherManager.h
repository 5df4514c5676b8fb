/*
 * Two yes-or-no choices about weather, held as integers in saved storage and not in fields, so
 * each getter reads the store anew.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

// Keeps the player's choice whether there is weather.
class WeatherManager : public Singleton<WeatherManager> {
  FIELDS(WeatherManager, Singleton)

 public:
  static constexpr const char* IsWeatherEnabledPrefsKey = "WeatherManager-IsWeatherEnabledPrefsKey";
  static constexpr const char* IsWeatherDisablingProposedPrefsKey = "WeatherManager-IsWeatherDisablingProposedPrefsKey";

  // With nothing saved yet, weather counts as on and its disabling as not proposed. A stored
  // number other than 1 reads as no.
  bool IsWeatherEnabled() const { return Saved::GetInt(IsWeatherEnabledPrefsKey, 1) == 1; }
  void SetIsWeatherEnabled(bool enabled) { Saved::SetInt(IsWeatherEnabledPrefsKey, enabled); }
  bool IsWeatherDisablingProposed() const { return Saved::GetInt(IsWeatherDisablingProposedPrefsKey, 0) == 1; }
  void SetIsWeatherDisablingProposed(bool proposed) { Saved::SetInt(IsWeatherDisablingProposedPrefsKey, proposed); }
};

}  // namespace Logic::Global
