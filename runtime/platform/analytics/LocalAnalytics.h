#pragma once
#include "runtime/platform/StandIn.h"
#include "runtime/platform/analytics/AnalyticsService.h"

// Writes to Analytics.log in the data folder; nothing leaves the machine. It is the service "analytics", and its lines
// read "event Go_shop Scene_name=MainScene Level_index=1" or "error TEXT".
class LocalAnalytics : public AnalyticsService, public StandIn {
 public:
  static constexpr size_t largestFile = 256 * 1024;  // a full one takes the place of Analytics.old.log

  LocalAnalytics() : StandIn("analytics") {}

  void CheckDependencies(std::function<void(bool)> answer) override;
  void SetCollectionEnabled(bool enabled) override { isCollecting = enabled; }
  void SetSessionTimeout(int minutes) override { Note("session " + std::to_string(minutes)); }
  void SetUserId(const std::string& id) override { Write("user " + id); }
  void SetUserProperty(const std::string& name, const std::string& value) override {
    Write("property " + name + " " + value);
  }
  void LogEvent(const std::string& name, const Parameters& parameters) override;
  void LogNonFatal(const std::string& error) override { Write("error " + error); }
  void Dispose() override { isCollecting = false; }

 private:
  void Write(const std::string& line);

  bool isCollecting = false;
};
