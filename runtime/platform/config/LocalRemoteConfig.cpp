/*
 * Moves values through three maps: a setting changes the server's, a fetch copies that one aside,
 * and an activation makes the copy the one that is read. A value set after the last fetch stays
 * unseen until both steps have run again.
 */
#include "runtime/platform/config/LocalRemoteConfig.h"

namespace {
LocalRemoteConfig localRemoteConfig;
}

RemoteConfigService& RemoteConfigService::Current() { return localRemoteConfig; }

bool LocalRemoteConfig::Set(const std::string& key, const std::string& value) {
  onServer[key] = value;
  return true;
}

void LocalRemoteConfig::SetDefaults(Values values, Done done) {
  defaults = std::move(values);
  Answer(std::move(done));
}

void LocalRemoteConfig::Fetch(Done done) {
  Note("fetch");
  status = Fails() ? statusOfFailure : FetchStatus::Success;
  // A failed fetch keeps what an earlier one brought, and an activation still applies that.
  if (!Fails()) fetched = onServer;
  Answer(std::move(done));
}

void LocalRemoteConfig::Activate(Done done) {
  Note("activate");
  active = fetched;
  Answer(std::move(done));
}

RemoteConfigService::Value LocalRemoteConfig::GetValue(const std::string& key) const {
  if (active.contains(key)) return {active.at(key), Source::Remote};
  if (defaults.contains(key)) return {defaults.at(key), Source::Default};
  return {};
}
