#pragma once
#include "runtime/platform/StandIn.h"
#include "runtime/platform/config/RemoteConfigService.h"

// The stand-in "config". Its server holds no values until it is given some: each setting is a key and its value.
class LocalRemoteConfig : public RemoteConfigService, public StandIn {
 public:
  LocalRemoteConfig() : StandIn("config") {}

  Values onServer;
  FetchStatus statusOfFailure = FetchStatus::Failure;

  bool Set(const std::string& key, const std::string& value) override;
  void SetDefaults(Values values, Done done) override;
  void Fetch(Done done) override;
  FetchStatus LastFetchStatus() const override { return status; }
  void Activate(Done done) override;
  Value GetValue(const std::string& key) const override;

 private:
  Values defaults, fetched, active;
  FetchStatus status = FetchStatus::Pending;
};
