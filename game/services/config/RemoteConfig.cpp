/*
 * Brings remote values in and hands them out with a fallback. Setup is a chain in which the
 * service's answer to one step starts the next: defaults, fetch, activation, then the activated
 * event. The getters ask the service for a value only after the first step has set isInitialized.
 */
#include "game/services/config/RemoteConfig.h"

#include "game/monetisation/analytics/ZELKAnalyticsManager.h"
#include "runtime/time/MainThread.h"

RemoteConfigService::Value RemoteConfig::RequestValue(const std::string& key) {
  return RemoteConfigService::Current().GetValue(key);
}

bool RemoteConfig::HasKey(const std::string& key) {
  // The order matters: before initialization the service is not asked at all. A source of None
  // means that nobody has set the key, so the getters fall back to the caller's default.
  return IsInitialized() && RequestValue(key).source != RemoteConfigService::Source::None;
}

bool RemoteConfig::GetBool(const std::string& key, bool defaultValue) {
  return HasKey(key) ? RequestValue(key).AsBool() : defaultValue;
}

std::string RemoteConfig::GetString(const std::string& key, const std::string& defaultValue) {
  return HasKey(key) ? RequestValue(key).text : defaultValue;
}

void RemoteConfig::SetupRemoteConfig() {
  ZELKAnalyticsManager::SendTestLog("================ Starting analytics ===================");
  RemoteConfigService::Current().SetDefaults({}, Then(&RemoteConfig::OnConfigInitialized));
}

void RemoteConfig::OnConfigInitialized() {
  isInitialized = true;
  ForceFetch();
}

void RemoteConfig::ForceFetch() {
  // One fetch at a time: a call during a running fetch is dropped, not queued.
  if (fetchInProgress || !isInitialized) return;
  fetchInProgress = true;
  RemoteConfigService::Current().Fetch(Then(&RemoteConfig::OnFetched));
}

void RemoteConfig::OnFetched() {
  RemoteConfigService& service = RemoteConfigService::Current();
  // A failed fetch still lowers the flag, or no later ForceFetch could start. The activated event
  // is not raised then.
  if (service.LastFetchStatus() != RemoteConfigService::FetchStatus::Success) return EndFetch();
  service.Activate(Then(&RemoteConfig::OnActivated));
}

void RemoteConfig::OnActivated() {
  // Comes before the event, so a listener may call ForceFetch at once.
  EndFetch();
  activated();
}

RemoteConfigService::Done RemoteConfig::Then(void (RemoteConfig::*step)()) {
  // The copies of this callback share one flag, so a repeated answer finds it set. It is read and
  // written on the main thread alone and needs no lock. The Ref skips the step if the object is
  // gone by then.
  return [self = Ref(this), step, answered = std::make_shared<bool>()] {
    MainThread::Run([self, step, answered] {
      if (self && !std::exchange(*answered, true)) (self.Get()->*step)();
    });
  };
}
