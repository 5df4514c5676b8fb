#pragma once
#include <functional>
#include <map>
#include <string>

// The service by which the game's operators change values after its release. Answers may come on any thread.
class RemoteConfigService {
 public:
  enum class Source { None, Default, Remote };
  enum class FetchStatus { Pending, Success, Failure };
  struct Value {
    std::string text;
    Source source = Source::None;

    bool AsBool() const { return text == "1" || text == "true" || text == "True" || text == "yes" || text == "on"; }
  };
  using Values = std::map<std::string, std::string>;
  using Done = std::function<void()>;

  static RemoteConfigService& Current();
  virtual ~RemoteConfigService() = default;

  virtual void SetDefaults(Values defaults, Done done) = 0;
  // Always from the server. What it brings counts once it is activated.
  virtual void Fetch(Done done) = 0;
  virtual FetchStatus LastFetchStatus() const = 0;
  virtual void Activate(Done done) = 0;
  virtual Value GetValue(const std::string& key) const = 0;
};
