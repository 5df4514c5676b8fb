/*
 * Holds the state of the analytics service's start and the way to it for events, error reports and
 * scene changes. Callers may send at any time: before the start is complete their calls are
 * stored, up to a limit, and later sent on. The remote switches are read anew at each call, so a
 * change in the configuration takes effect without a restart of this object.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/platform/analytics/AnalyticsService.h"

// Starts the analytics service, and is the gate for all events and error reports. They wait here until it is up.
class My_Analytics : public Singleton<My_Analytics> {
  FIELDS(My_Analytics, Singleton)

 public:
  bool AnalyticsInitialized() const { return analyticsInitialized; }

  void SendServiceAnalytic(const std::string& name, const AnalyticsService::Parameters& parameters = {});
  void SendCrashReportException(const std::exception& exception);
  void SendSceneEnter(std::string sceneName);
  void Click_Button_NO_ADS() { SendServiceAnalytic("CLICK_Button_ADS"); }
  void Analytics_CollectionEnable(bool state) { AnalyticsService::Current().SetCollectionEnabled(state); }
  void Button_Stop_Session() { AnalyticsService::Current().Dispose(); }

  // The remote switches. Only the first holds events back.
  static bool CanSendLog() { return IsOn("enabled"); }
  static bool GetAnalyticsStatusLevels(int levelIndex) {
    // Ninety levels share a switch: indices 0 to 89 ask for "levelSeason_0", and 90 asks for
    // "levelSeason_1".
    return IsOn("levelSeason_" + std::to_string(levelIndex / 90));
  }
  static bool GetAnalyticsStatusBonusLevels() { return IsOn("bonusLevels"); }
  static bool GetAnalyticsStatusShop() { return IsOn("shop"); }
  static bool GetAnalyticsStatusDonation() { return IsOn("donation"); }
  static bool GetAnalyticsStatusSingleAndTwoPlayers() { return IsOn("singleAntTwo"); }
  static bool GetAnalyticsStatusOther() { return IsOn("other"); }
  static bool GetAnalyticsStatusMultiplayer() { return IsOn("multiplayer"); }
  // The one switch here that passes false for otherwise; the rest pass true.
  static bool GetAnalyticsStatusBundles() { return IsOn("bundles", false); }

  void OnStart() override;

 protected:
  void Initialize() override;

 private:
  static bool IsOn(const std::string& group, bool otherwise = true);
  void OnServiceAvailable();
  void InitializeAnalyticsComponents();
  Routine CheckWaitQueues();

  // The last scene name passed on, with its level number but without the "(B)" or "(S)" suffix.
  std::string OldSceneName;
  // Goes from false to true once; nothing in this class sets it back.
  bool analyticsInitialized = false;
  std::vector<std::string> crashReportWaitQueue;
  std::vector<std::pair<std::string, AnalyticsService::Parameters>> analyticsWaitQueue;
};
