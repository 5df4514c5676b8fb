#pragma once
#include "runtime/object/Component.h"

// What the game needs of whoever brings its adverts.
class ProviderADS : public Component {
  FIELDS(ProviderADS, Component)

 public:
  virtual std::string TimerText() const = 0;
  virtual void DisableAds() = 0;
  // Shows an interstitial if one is due. Either way the loading screen is told when to go on.
  virtual void ShowInter_time() = 0;
  virtual bool RewardVideoIsLoaded() const = 0;
  virtual bool RewardTimerActive() const = 0;
  virtual void ShowRewardVideo() = 0;
  virtual void Start_TimerRewADS() = 0;
  virtual bool IsBannerShow() const = 0;
  virtual void Show_Small_Banner() = 0;
  virtual void Hide_Small_Baner() = 0;
  virtual void Show_BannerInScene(const std::string& sceneName) = 0;
};
