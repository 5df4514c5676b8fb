/*
 * Shows the extra gold and pays it out on the close button or the back key, both by way of
 * CloseWindow.
 */
#include "game/meta/map/streak/UIShipFullStreakDailyExtraRewardWindow.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Windows {

void UIShipFullStreakDailyExtraRewardWindow::OnCreated() {
  AGoldPayoutWindow::OnCreated();
  close->clicked.Add(this, &Self::CloseWindow);
  Opening.Add(Ref(*this), [this](IWindow&) {
    // Shows 1000 if nobody gave an amount before the opening.
    if (!isInitialized) Initialize(1000);
  });
}

void UIShipFullStreakDailyExtraRewardWindow::Initialize(int amount) {
  fullStreakExtraReward = amount;
  isInitialized = true;
  receivedRewardPresenter->text = std::to_string(amount);
}

void UIShipFullStreakDailyExtraRewardWindow::InternalBack() { close->Click(); }

}  // namespace UI::Windows
