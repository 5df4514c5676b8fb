/*
 * Passes the game's advert calls on to one ProviderADS, and relays what happens to rewarded videos
 * through static events. Initialize must have set CurentManager before any forwarding call, since
 * none of them checks it.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/monetisation/adverts/ProviderADS.h"

// The game's way to interstitials and the banner. Windows ask GamePurchaseManager for rewarded videos.
class Start_Ads : public Singleton<Start_Ads> {
  FIELDS(Start_Ads, Singleton)

 public:
  // Static, so listeners can subscribe without an instance or knowledge of the provider.
  static inline Event<> RewardedAdLoaded, RewardedAdOpened, RewardedAdClosed, FailedToShow, RewardEarned;

  Ref<ProviderADS> CurentManager;

  void ShowInter_time() { CurentManager->ShowInter_time(); }
  // With MediationADS this just hides the banner.
  void DisableAds() { CurentManager->DisableAds(); }
  void UpdateGDPRSettings() {}

  bool RewardVideoIsLoaded() const { return CurentManager->RewardVideoIsLoaded(); }
  void ShowRewardVideo() { CurentManager->ShowRewardVideo(); }

  // The cooldown of the currency shop's video.
  void Start_TimerRewADS() { CurentManager->Start_TimerRewADS(); }
  // True while the cooldown runs, so a new video should wait; TimerText goes with it.
  bool RewardTimerActive() const { return CurentManager->RewardTimerActive(); }
  std::string TimerText() const { return CurentManager->TimerText(); }

  bool IsBannerShown() const { return CurentManager->IsBannerShow(); }
  void Show_Small_Banner() { CurentManager->Show_Small_Banner(); }
  // The flag is ignored: true and false hide the banner alike.
  void Hide_Small_Baner(bool /*stat_Relod_banner*/) { CurentManager->Hide_Small_Baner(); }
  void Show_BannerInScene(const std::string& sceneName) { CurentManager->Show_BannerInScene(sceneName); }
  OPERATIONS(Component, ShowInter_time, Show_Small_Banner, Hide_Small_Baner, Start_TimerRewADS)

  static void onRewardedAdLoaded() { RewardedAdLoaded(); }
  static void onRewardedAdOpened() { RewardedAdOpened(); }
  static void onRewardedAdClosed() { RewardedAdClosed(); }
  static void onFailedToShow() { FailedToShow(); }
  static void onRewardEarned() { RewardEarned(); }

 protected:
  void Initialize() override;
};
