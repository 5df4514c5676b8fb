/*
 * Counts an amount of gold on a label and stages its payout. PayOut blocks input, sends coins
 * flying to the gold counter, runs the label down to zero and then closes the window.
 */
#include "game/meta/map/streak/AGoldPayoutWindow.h"

#include <cmath>
#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Windows {

Tween AGoldPayoutWindow::Count(int from, int to) {
  // The tween runs on floats; rounding to the nearest shows 7.6 as 8.
  auto show = [this](float shown) { receivedRewardPresenter->text = std::to_string(std::lround(shown)); };
  return TweenValue(from, to, receiveDuration, show).Clock(Clock::Real).Owner(this);
}

void AGoldPayoutWindow::SetBlocked(bool blocked) {
  if (blocked)
    RaycastBlocker().ActivationStack.Activate(Id());
  else
    RaycastBlocker().ActivationStack.TryDeactivate(Id());
}

bool AGoldPayoutWindow::TakesInput() { return IsOpened() && !RaycastBlocker().ActivationStack.IsActive(); }

void AGoldPayoutWindow::PayOut(int amount, Ref<Transform> from, bool useAutorefreshDisablerStack) {
  if (!TakesInput()) return;
  SetBlocked(true);
  SoundsManager::PlaySound("GetDonateCoins");
  // Without a gold counter the coins are skipped, but the count below still runs and closes the
  // window.
  if (auto counter = CurrencyPanels::Gold())
    counter->StartFlyEffect(amount, from->Position(), true, {}, true, useAutorefreshDisablerStack);
  Count(amount, 0).OnEnd([this] { Close(); });
}

}  // namespace UI::Windows
