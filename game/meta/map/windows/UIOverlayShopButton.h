#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"

// Least form: a shop and a share button over another window, and what a tap on each does.
class UIOverlayShopButton : public AAutoOpenWindow {
 public:
  struct ButtonFacade {
    Ref<::Button> button;
    Ref<SceneObject> contentParent;
    RECORD(button, contentParent)

    std::function<void()> Clicked;
    bool IsShown() const { return contentParent->IsActive(); }
    void SetIsShown(bool shown) { contentParent->SetActive(shown); }
  };

  ButtonFacade shopButton, shareButton;
  FIELDS(UIOverlayShopButton, AAutoOpenWindow, shopButton, shareButton)

  ButtonFacade& ShopButton() { return shopButton; }
  ButtonFacade& ShareButton() { return shareButton; }
  bool IsHandlingBackEvent() const override { return false; }

  void OnCreated() override {
    AAutoOpenWindow::OnCreated();
    for (ButtonFacade* facade : {&shopButton, &shareButton})
      facade->button->clicked.Add(Ref(this), [facade] {
        if (facade->Clicked) facade->Clicked();
      });
  }

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  bool DisAllowPausingWhenOpen() const override { return false; }
  bool PlayClickSoundOnClose() const override { return false; }
  void InternalBack() override {}
};
