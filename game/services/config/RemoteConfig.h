#pragma once
#include "game/core/util/Singleton.h"

// Least form: gives the caller's default.
class RemoteConfig : public Singleton<RemoteConfig> {
  FIELDS(RemoteConfig, Singleton)

 public:
  static bool GetBool(const std::string& /*key*/, bool defaultValue) { return defaultValue; }
  void SetupRemoteConfig() {}
};
