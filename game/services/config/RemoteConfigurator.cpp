/*
 * Looks a key up in a saved JSON document first and in RemoteConfig second. OnStart loads the
 * document; before that, or without an instance, it counts as empty and RemoteConfig decides.
 * SaveData writes the document back under the same name.
 */
#include "game/services/config/RemoteConfigurator.h"

#include "game/services/config/RemoteConfig.h"
#include "runtime/Log.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/Saved.h"

const RemoteConfiguratorData& RemoteConfigurator::Document() {
  // Static, so that the returned reference stays valid when there is no instance.
  static const RemoteConfiguratorData none;
  return instance ? instance->data : none;
}

bool RemoteConfigurator::HasKey(const std::string& key) { return Document().HasKey(key) || RemoteConfig::HasKey(key); }

bool RemoteConfigurator::GetBool(const std::string& key, bool defaultValue) {
  // A stored false wins over RemoteConfig, because value_or tests for presence and not for truth.
  // Its argument is evaluated either way, so RemoteConfig is asked even when the document has the
  // key.
  return Document().TryGetBool(key).value_or(RemoteConfig::GetBool(key, defaultValue));
}

int RemoteConfigurator::GetInt(const std::string& key, int defaultValue) {
  // RemoteConfig::GetInt returns the default it is given, so a different number can come from the
  // document alone.
  return Document().TryGetInt(key).value_or(RemoteConfig::GetInt(key, defaultValue));
}

float RemoteConfigurator::GetFloat(const std::string& key, float defaultValue) {
  return Document().TryGetFloat(key).value_or(RemoteConfig::GetFloat(key, defaultValue));
}

void RemoteConfigurator::OnStart() {
  try {
    ProcessLoadedFile(Saved::GetText(PrefSaveName));
  } catch (const std::exception& exception) {
    Log::Error(std::string("Error reading config file =>") + exception.what());
  }
}

void RemoteConfigurator::ProcessLoadedFile(const std::string& text) {
  // The assignment follows the parsing, so text that makes FromJson throw leaves the earlier data
  // in place.
  if (!text.empty()) data = FromJson<RemoteConfiguratorData>(text);
}

void RemoteConfigurator::SaveData() const {
  try {
    Saved::SetText(PrefSaveName, ToJson(data));
  } catch (const std::exception& exception) {
    Log::Error(std::string("Error saving config file =>") + exception.what());
  }
}
