#include "game/meta/map/windows/UIGoToShopWindow.h"

#include "game/core/util/helper/Helper.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"

namespace UICanvas::Window {

namespace {
// One that is won has paid already.
bool IsBattleAtStake() {
  using Windows = WindowManager::Utility;
  return Helper::IsActiveSceneIsGameScene() && !Windows::IsWindowOpenedOrQueued(WindowHandler::Win) &&
         !Windows::IsWindowOpenedOrQueued(WindowHandler::TankModeWin);
}
}  // namespace

void UIGoToShopWindow::SetupWindow(std::function<void()> agree, std::function<void()> discard) {
  onAgree = std::move(agree);
  onDiscard = std::move(discard);
}

void UIGoToShopWindow::OnStart() {
  agreeButton->clicked.Add(this, &UIGoToShopWindow::OnButtonClickAgree);
  discardButton->clicked.Add(this, &UIGoToShopWindow::OnButtonClickDiscard);
  if (!IsBattleAtStake()) question->SetLocalizationDynamic("LookInShop");
}

// A window that is still opening can't close, and would stay for good with its one answer spent.
bool UIGoToShopWindow::TakeAnswer() {
  if (!IsOpened() || std::exchange(answerReceived, true)) return false;
  OnButtonClickCloseWindow();
  return true;
}

void UIGoToShopWindow::OnButtonClickAgree() {
  if (!TakeAnswer()) return;
  OnButtonClickShop();
  if (onAgree) onAgree();
}

void UIGoToShopWindow::OnButtonClickDiscard() {
  if (TakeAnswer() && onDiscard) onDiscard();
}

}  // namespace UICanvas::Window
