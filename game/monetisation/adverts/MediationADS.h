#pragma once
#include "game/monetisation/adverts/ProviderADS.h"
#include "runtime/time/Tween.h"

// Keeps an advert of each kind loaded from the advert service, and decides when one may be shown.
class MediationADS : public ProviderADS {
 public:
  static inline const std::string InterstitialAdUnitId = "0000000000000a01";
  static inline const std::string RewardedAdUnitId = "0000000000000a02";
  static inline const std::string BannerAdUnitId = "0000000000000a03";

  int TimerShowInter = 71;  // seconds of game time between two adverts that fill the screen
  FIELDS(MediationADS, ProviderADS, TimerShowInter)

  std::string TimerText() const override;
  void DisableAds() override { Hide_Small_Baner(); }
  void ShowInter_time() override;
  bool RewardVideoIsLoaded() const override { return IsRewardedVideoReady(); }
  bool IsRewardedVideoReady() const;
  bool RewardTimerActive() const override { return !bool_timerRewardAds; }
  void ShowRewardVideo() override;
  void Start_TimerRewADS() override;
  bool IsBannerShow() const override { return status_ShowSmallBanner; }
  void Show_Small_Banner() override;
  void Hide_Small_Baner() override;
  void Show_BannerInScene(const std::string& sceneName) override;

  void OnStart() override;

 private:
  static constexpr int cooldownSeconds = 60;

  // Loads that failed in a row, and the wait for the next one.
  struct Retry {
    int attempt = 0;
    Tween wait;
  };

  std::function<void()> OnMainThread(void (MediationADS::*operation)());
  void OnServiceInitialized();
  void LoadAgainLater(const std::string& unitId, Retry& retry);

  Routine NoticeForgottenClose(bool MediationADS::*isShowing, void (MediationADS::*giveUp)());

  void SetUpInterstitials();
  bool IsInterstitialDue() const;
  void OnInterstitialLoaded() { interstitialRetry.attempt = 0; }
  void OnInterstitialLoadFailed() { LoadAgainLater(InterstitialAdUnitId, interstitialRetry); }
  void OnInterstitialOver();

  void SetUpRewardedVideos();
  void OnVideoLoaded();
  void OnVideoLoadFailed();
  void OnVideoDisplayed();
  void OnVideoDisplayFailed();
  void OnVideoHidden();
  void OnVideoForgotten();
  void EndVideo(void (*tell)());
  void OnRewardReceived();
  Routine CoolDown();

  void SetUpBanner();

  double m_Time = 0;  // of the last advert that filled the screen
  Retry interstitialRetry, rewardedRetry;
  RoutineHandle forgottenInterstitial, forgottenVideo;
  bool status_ShowSmallBanner = false;
  bool bool_timerRewardAds = true;  // no cooldown runs
  int cooldownLeft = cooldownSeconds;

  // The service may say a thing twice; it counts once.
  bool isSetUp = false;
  bool isInterstitialShowing = false;
  bool isVideoShowing = false;
  bool isRewardOpen = false;
};
