#include "game/modes/tank/windows/UIBossRewardPresenter.h"

#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void UIBossRewardPresenterItem::Present(int amount) {
  reward = amount;
  label->text = Format("+{0}", amount);
}

void UIBossRewardPresenterItem::FlyAnimation() {
  Ref purse = CurrencyPanels::Currency(currency);
  if (purse && reward > 0) purse->StartFlyEffect(reward, currency, transform.Position(), true);
}

void UIBossRewardPresenter::OnCreated() {
  AAutoOpenWindow::OnCreated();
  closeButton->clicked.Add(this, &Self::Collect);
  Opening.Add(this, &Self::Present);
}

void UIBossRewardPresenter::Present(IWindow&) {
  isClosing = false;
  if (goldRewardPresenter) goldRewardPresenter->Present(reward.Gold);
  if (jewelRewardPresenter) jewelRewardPresenter->Present(reward.Jewel);
}

// The button stays alive: a second press does not wait for the coins.
void UIBossRewardPresenter::Collect() {
  if (std::exchange(isClosing, true)) {
    if (IsOpened()) closing.Stop();
    return Close();
  }
  goldRewardPresenter->FlyAnimation();
  jewelRewardPresenter->FlyAnimation();
  SoundsManager::PlaySound("GetDonateCoins");
  closing = StartRoutine(CloseSoon());
}

// Who looks into the currency shop meanwhile has stopped the time, and the window of the win would come over it without
// its buttons.
Routine UIBossRewardPresenter::CloseSoon() {
  using Windows = WindowManager::Utility;
  co_await RealSeconds(1.5f);
  co_await Until([this] { return Windows::IsTopmostWindow(*this) && !Windows::IsAnyWindowDelayed(); });
  Close();
}
