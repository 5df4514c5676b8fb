#pragma once
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/AWindowBase.h"

enum class LocalizationKey : int;
class Button;
class Text;
class UIOverlayShopButton;

namespace UICanvas::Window {

// The level stands still behind it. It leads back into the level, to its start, out of it, or to the shop.
class UIPauseWindow : public AWindowBase, public IPauseWindow {
 public:
  Ref<Button> backBtn, playBtn, restartBtn;
  Ref<Text> dayNumberText;  // may be none
  FIELDS(UIPauseWindow, AWindowBase, backBtn, playBtn, restartBtn, dayNumberText)

  void SetButtonActive(Buttons button, bool status) override;

  void OnButtonClickRestart() override;
  void OnButtonClickBackMapScene() override;

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override { OnButtonClickResume(); }

  void BaseAwake();
  static void ShowBanner();
  // Asks first when the player has kills to lose.
  static void Leave(LocalizationKey title, std::function<void()> leave);

 private:
  void OpenShopOverlay(IWindow&);
  void TakeShopOverlay(UIOverlayShopButton& overlay);
  void CloseShopOverlay(IWindow&);

  Ref<UIOverlayShopButton> shopOverlay;
};

}  // namespace UICanvas::Window
