#include "game/meta/map/windows/UIGoToShopWindow.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/modes/endless/windows/UINewSingleLostWindow.h"
#include "game/modes/tank/windows/UIBossRewardPresenter.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/level/windows/UILostWindow.h"
#include "game/ui/level/windows/UIWinWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Search.h"

namespace UICanvas::Window {

namespace {
// On the tank's road a win begins with its reward, before the window of the win is there.
Ref<UIBossRewardPresenter> RewardOfWin() { return FindAny<UIBossRewardPresenter>(); }

// A castle's may wait for a bird to leave.
bool IsWinUntold() {
  Ref level = InfoGameplayController::instance;
  return (level && level->isLevelWin) || RewardOfWin();
}

// After its end there is no battle that the way to the shop could lose.
bool IsBattleOver() {
  return IsWinUntold() || FindAny<UIWinWindow>() || FindAny<UILostWindow>() ||
         FindAny<UI::SingleMode::UINewSingleLostWindow>();
}
}  // namespace

void UIGoToShopWindow::SetupWindow(std::function<void()> agree, std::function<void()> discard) {
  onAgree = std::move(agree);
  onDiscard = std::move(discard);
}

void UIGoToShopWindow::OnStart() {
  agreeButton->clicked.Add(this, &UIGoToShopWindow::OnButtonClickAgree);
  discardButton->clicked.Add(this, &UIGoToShopWindow::OnButtonClickDiscard);
  if (!Helper::IsActiveSceneIsGameScene() || IsBattleOver()) question->SetLocalizationDynamic("LookInShop");
}

// A window that is still opening can't close, and would stay for good with its one answer spent.
bool UIGoToShopWindow::TakeAnswer() {
  if (!IsOpened() || std::exchange(answerReceived, true)) return false;
  OnButtonClickCloseWindow();
  return true;
}

void UIGoToShopWindow::OnButtonClickAgree() {
  if (!TakeAnswer()) return;
  InputManager::Instance().isMapBlockInput = false;  // the bonus levels beneath hold the map, and all ways from it
  if (Ref won = FindAny<UIWinWindow>()) {
    won->GoToShop();
  } else {
    if (IsWinUntold()) OnButtonClickIncrementLevel();
    if (Ref lost = FindAny<UILostWindow>()) lost->StopEffect();
    OnButtonClickShop();
  }
  if (onAgree) onAgree();
}

void UIGoToShopWindow::OnButtonClickDiscard() {
  if (TakeAnswer() && onDiscard) onDiscard();
}

}  // namespace UICanvas::Window
