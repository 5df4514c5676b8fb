/*
 * Shows an amount of gold or jewels and hands it over at a tap. Setup fills the window and must
 * come before the tap; the tap locks the button and starts Take, which begins the handover, waits,
 * ends it, reports to the opener and hides the window.
 */
#include "game/monetisation/currencyshop/UIDonationPanelReward.h"

#include "game/monetisation/currencyshop/CurrencyHandover.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace View::Shop::Donation::New {

using Model::CurrencyType;

void UIDonationPanelReward::OnCreated() {
  AAutoOpenWindow::OnCreated();
  takeButton->onButtonClick.Add(this, &UIDonationPanelReward::OnTakeButtonClicked);
}

void UIDonationPanelReward::Setup(CurrencyType currencyType, int value, std::function<void()> whenTaken) {
  targetCurrency = currencyType;
  coinToAdd = value;
  onComplete = std::move(whenTaken);
  rewardText->text = std::to_string(value);
  takeButton->SetInteractable(true);
  // Any currency other than these two leaves both icons hidden.
  coinIcon->object.SetActive(currencyType == CurrencyType::Gold);
  jewelIcon->object.SetActive(currencyType == CurrencyType::Jewel);
}

void UIDonationPanelReward::OnTakeButtonClicked() {
  // The exchange returns the old value, so a second tap during the handover finds true and leaves.
  if (std::exchange(effectStarted, true)) return;
  takeButton->SetInteractable(false);
  StartRoutine(Take());
}

// Nothing else closes this window, so it ends whatever goes wrong on the way.
Routine UIDonationPanelReward::Take() {
  CurrencyHandover handover{targetCurrency, coinToAdd, coinMoveTime, lifetime, speed};
  handover.Begin(*this, rewardText,
                 (targetCurrency == CurrencyType::Gold ? coinIcon : jewelIcon)->transform.Position());
  // The default of one second is just what the label needs to count down to zero; a shorter delay
  // would cut it off.
  co_await RealSeconds(hideDelay);
  handover.End();
  effectStarted = false;
  // The callback comes after End, when the counter has already been released.
  if (onComplete) Guarded("reward", onComplete);
  HideWindow(false);
}

}  // namespace View::Shop::Donation::New
