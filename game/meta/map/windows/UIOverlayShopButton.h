#pragma once
#include "game/monetisation/analytics/Analytics.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

// Least form: a shop button and a share button over another window, which says what they do.
class UIOverlayShopButton : public AAutoOpenWindow {
 public:
  struct ButtonFacade {
    Ref<::Button> button;
    Ref<SceneObject> contentParent;
    RECORD(button, contentParent)

    std::function<void()> Clicked;
    Ref<::Button> Button() const { return button; }
    bool IsShown() const { return contentParent->IsActive(); }
    void SetIsShown(bool shown) { contentParent->SetActive(shown); }
    void Init() {
      button->clicked.Add(button, [this] {
        if (Clicked) Clicked();
      });
    }
  };

  ButtonFacade shopButton, shareButton;
  FIELDS(UIOverlayShopButton, AAutoOpenWindow, shopButton, shareButton)

  ButtonFacade& ShopButton() { return shopButton; }
  ButtonFacade& ShareButton() { return shareButton; }
  bool IsHandlingBackEvent() const override { return false; }

  void OnCreated() override {
    AAutoOpenWindow::OnCreated();
    shopButton.Init();
    shareButton.Init();
    if (Ref<Image> background = Background()) background->SetEnabled(false);
    shopButton.Clicked = [this] { OnButtonClickShop(); };
    shareButton.Clicked = [this] { OnButtonClickShare(); };
    shareButton.button->clicked.Add(&Grindle::Assets::Scripts::Analytics::Analytics::Share_pressed);
  }

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  bool PlayClickSoundOnClose() const override { return false; }
};
