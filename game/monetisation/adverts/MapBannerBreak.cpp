/*
 * Begin hides the banner only on the map and remembers that it was there; End shows it again if
 * the map is still open and not loading.
 */
#include "game/monetisation/adverts/MapBannerBreak.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/helper/Helper.h"
#include "game/monetisation/adverts/Start_Ads.h"

void MapBannerBreak::Begin() {
  bannerWasShown =
      Helper::IsActiveScene(SceneIndex::MapScene) && Start_Ads::instance && Start_Ads::instance->IsBannerShown();
  if (bannerWasShown) Start_Ads::instance->Hide_Small_Baner(false);
}

void MapBannerBreak::End() {
  // Cleared ahead of the other checks, so a repeated End does nothing.
  if (!std::exchange(bannerWasShown, false) || !Start_Ads::instance || !LoadingScreen::instance) return;
  if (Helper::IsActiveScene(SceneIndex::MapScene) && !LoadingScreen::instance->IsLoading())
    Start_Ads::instance->Show_Small_Banner();
}
