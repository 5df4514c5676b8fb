#pragma once
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/Singleton.h"

// Least form: no advert is ever ready.
class Start_Ads : public Singleton<Start_Ads> {
  FIELDS(Start_Ads, Singleton)

 public:
  void ShowInter_time() { LoadingScreen::instance->InterAdProceeded(); }
  void Hide_Small_Baner(bool /*stat_Relod_banner*/) {}
  void Show_BannerInScene(const std::string& /*sceneName*/) {}
};
