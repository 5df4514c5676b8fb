#include "game/ui/level/windows/UILostWindow.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/UIArtifactPurchases.h"

namespace Logic::Global::GameEvents::Christmas {
// Closes a lost level of the event, or continues it for an artifact.
class UILostWindow : public UICanvas::Window::UILostWindow {
  FIELDS(UILostWindow, UICanvas::Window::UILostWindow)

 public:
  void OnButtonClickRestart() override { LeaveForMenu(); }
  void OnButtonClickBackMapScene() override { LeaveForMenu(); }
  void OnButtonClickContinue();
  void ContinueGame();
  OPERATIONS(UICanvas::Window::UILostWindow, OnButtonClickContinue)

 protected:
  bool IsLossFinal() const override { return false; }

 private:
  void LeaveForMenu();

  bool isContinued = false;
};

// A window that still opens can't hide: it would stay over the level that goes on.
void UILostWindow::OnButtonClickContinue() {
  ClickSoundPlay();
  if (isContinued || !IsOpened()) return;
  if (GameEventsManager::ArtifacsModel()->GetAmountArtifacts() > 0) return ContinueGame();
  LoadWindow("ArtifactPurchases");
  UIArtifactPurchases::ShowWindowAnalytics("ContinueBtn");
}

void UILostWindow::ContinueGame() {
  isContinued = true;
  GameEventsManager::ArtifacsModel()->UseArtifacts(1);
  EventManager::continueLevel();
  HideWindow(true);
}

void UILostWindow::LeaveForMenu() {
  Leave([] { LoadingScreen::instance->LoadScene("MainScene", true); });
}
}  // namespace Logic::Global::GameEvents::Christmas
