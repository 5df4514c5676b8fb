#pragma once
#include <string>

class Routine;
struct AdInfo;
struct StoreProduct;

// Gives the player an id that lasts, and tells the analytics service of it and of what adverts earn.
class ZELKAnalyticsManager {
 public:
  static constexpr const char* KeyUseId = "useidanalytics";

  static std::string GetUserID();
  static void OnBeforeSceneLoad();
  // Past the remote switch and the queue of other events.
  static void LogAdInfoToAnalytics(const AdInfo& info);
  static void PaidEventAfterPurchase(const StoreProduct& purchase);
  static void SendTestLog(const std::string& /*text*/) {}

 private:
  static Routine setCustomUserIdKey();
  static Routine LogImpression(AdInfo info);
};
