#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <variant>
#include <vector>

// The service that takes events, and errors that the game has survived.
class AnalyticsService {
 public:
  struct Parameter {
    std::string name;
    std::variant<std::string, int64_t, double> value;
  };
  using Parameters = std::vector<Parameter>;

  static AnalyticsService& Current();
  virtual ~AnalyticsService() = default;

  // The answer may come on any thread.
  virtual void CheckDependencies(std::function<void(bool available)> answer) = 0;
  virtual void SetCollectionEnabled(bool enabled) = 0;
  virtual void SetSessionTimeout(int minutes) = 0;
  virtual void SetUserId(const std::string& id) = 0;
  virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
  virtual void LogEvent(const std::string& name, const Parameters& parameters) = 0;
  virtual void LogNonFatal(const std::string& error) = 0;
  virtual void Dispose() = 0;
};
