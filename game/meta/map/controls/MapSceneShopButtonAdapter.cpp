#include "game/meta/map/UIMainMap.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "runtime/object/Component.h"

// Beside an overlay of shop and share buttons that stands on a map: lets the map's screen answer them.
class MapSceneShopButtonAdapter : public Component {
 public:
  Ref<Logic::UI::UIMainMap> mapUi;
  FIELDS(MapSceneShopButtonAdapter, Component, mapUi)

  void OnStart() override;
};

void MapSceneShopButtonAdapter::OnStart() {
  UIOverlayShopButton& overlay = *Get<UIOverlayShopButton>();
  overlay.ShopButton().Clicked = [screen = mapUi] { screen->OnButtonClickShop(); };
  overlay.ShareButton().Clicked = [screen = mapUi] { screen->OnButtonClickShare(); };
}
