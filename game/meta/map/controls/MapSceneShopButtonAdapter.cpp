#include "game/meta/map/controls/MapSceneShopButtonAdapter.h"

#include "game/meta/map/UIMainMap.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"

void MapSceneShopButtonAdapter::OnStart() {
  UIOverlayShopButton& overlay = *Get<UIOverlayShopButton>();
  overlay.ShopButton().Clicked = [screen = mapUi] { screen->OnButtonClickShop(); };
  overlay.ShareButton().Clicked = [screen = mapUi] { screen->OnButtonClickShare(); };
}
