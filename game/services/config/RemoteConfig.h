#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/platform/config/RemoteConfigService.h"

// The truth values and texts that the operators have set. Until the service is up, and without a value there, every
// getter gives the caller's default; those of numbers always do.
class RemoteConfig : public Singleton<RemoteConfig> {
  FIELDS(RemoteConfig, Singleton)

 public:
  // Fetched values count from now on. Who keeps one from earlier reads it again.
  static inline Event<> activated;

  static bool IsInitialized() { return instance && instance->isInitialized; }
  static bool FetchIsCompleted() { return instance && !instance->fetchInProgress; }

  static RemoteConfigService::Value RequestValue(const std::string& key);
  static bool HasKey(const std::string& key);
  static bool GetBool(const std::string& key, bool defaultValue);
  static std::string GetString(const std::string& key, const std::string& defaultValue);
  static int GetInt(const std::string& /*key*/, int defaultValue) { return defaultValue; }
  static float GetFloat(const std::string& /*key*/, float defaultValue) { return defaultValue; }
  static void ForceUpdate() {}

  void SetupRemoteConfig();
  void OnConfigInitialized();
  void ForceFetch();

 private:
  // The step follows on the main thread, once, wherever and however often the service answers.
  RemoteConfigService::Done Then(void (RemoteConfig::*step)());
  void OnFetched();
  void EndFetch() { fetchInProgress = false; }
  void OnActivated();

  bool isInitialized = false;
  bool fetchInProgress = false;
};
