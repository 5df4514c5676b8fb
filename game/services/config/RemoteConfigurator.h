#pragma once
#include "game/core/util/Singleton.h"
#include "game/services/config/RemoteConfiguratorData.h"

// Remote values from the document among the saved values, if there is one, and otherwise from RemoteConfig.
class RemoteConfigurator : public Singleton<RemoteConfigurator> {
  FIELDS(RemoteConfigurator, Singleton)

 public:
  static constexpr const char* PrefSaveName = "RemoteConfig_Setup";

  static bool HasKey(const std::string& key);
  static bool GetBool(const std::string& key, bool defaultValue = false);
  static int GetInt(const std::string& key, int defaultValue = 0);
  static float GetFloat(const std::string& key, float defaultValue = 0);

  void SaveData() const;

  void OnStart() override;

 private:
  static const RemoteConfiguratorData& Document();
  void ProcessLoadedFile(const std::string& text);

  RemoteConfiguratorData data;
};
