#pragma once
#include "game/ui/level/windows/UILostWindow.h"

namespace UICanvas::Window {

// Closes a run of the older endless mode, and sells one more go for gold.
class UISingleLostWindow : public UILostWindow {
 public:
  Ref<Text> txtKillsCounter;
  Ref<Button> ContinueBtn;
  Ref<Text> TxtContinueBtn;
  Ref<SceneObject> shareWatermark;  // may be none
  FIELDS(UISingleLostWindow, UILostWindow, txtKillsCounter, ContinueBtn, TxtContinueBtn, shareWatermark)

  void CheckAdStatus() override;
  void OnButtonClickContinue();
  void OnButtonClickShare() override;
  void OnButtonLeaderboardClick() override;
  void OnButtonClickOnExit() { ReturnToPreviousScene(); }
  OPERATIONS(UILostWindow, OnButtonClickContinue, OnButtonClickOnExit)

  void OnStart() override;

 protected:
  void InternalBack() override { OnButtonClickMainMenu(); }
  void InitializeShopOverlayButton(UIOverlayShopButton& overlay) override;
};

}  // namespace UICanvas::Window
