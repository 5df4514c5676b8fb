#include "game/meta/progression/event/level/UILostWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/UIArtifactPurchases.h"

namespace Logic::Global::GameEvents::Christmas {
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
