/*
 * Wires both buttons to their actions when the window is created.
 */
#include "game/meta/map/windows/UIOverlayShopButton.h"

#include "game/monetisation/analytics/Analytics.h"

void UIOverlayShopButton::ButtonFacade::Init() {
  button->clicked.Add(button, [this] {
    // Clicked is looked up at the press, so it may be set after Init.
    if (Clicked) Clicked();
  });
}

void UIOverlayShopButton::OnCreated() {
  AOverlayWindow::OnCreated();
  shopButton.Init();
  shareButton.Init();
  shopButton.SetIsShown(true);
  shareButton.SetIsShown(true);
  shopButton.Clicked = [this] { OnButtonClickShop(); };
  shareButton.Clicked = [this] { OnButtonClickShare(); };
  // A handler of its own, so replacing Clicked does not stop the count.
  shareButton.button->clicked.Add(&Grindle::Assets::Scripts::Analytics::Analytics::Share_pressed);
}
