/*
 * Gives out free gold once a timer has run down. The timer is read when the cell is shown and
 * after a click, and its event brings new values while the cell is enabled; all of them end in
 * ShowTimeLeft, which sets the button and its text together.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelPrizeGoldItem.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/RefAs.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/economy/offers/DonatePanelPrizeGoldControl.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void DonationPanelPrizeGoldItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  control = RefAs<DonatePanelPrizeGoldControl>(DonatePanelManager::GetItem(DonatePanelType::PrizeGoldPropose));
}

void DonationPanelPrizeGoldItem::OnEnabled() {
  DonatePanelPrizeGoldControl::OnTimerChanged.Add(this, &Self::ShowTimeLeft);
}

void DonationPanelPrizeGoldItem::OnDisabled() {
  DonatePanelPrizeGoldControl::OnTimerChanged.Remove(this, &Self::ShowTimeLeft);
}

void DonationPanelPrizeGoldItem::ShowItem() {
  DonationPanelContentItem::ShowItem();
  UpdateButton();
  if (!control) return;
  cachedCount = control->GetCurrentReward();
  SetCount("+" + std::to_string(cachedCount));
}

void DonationPanelPrizeGoldItem::OnItemButtonClicked() {
  SoundsManager::PlaySound("Click");
  // Frozen before the claim, so the counter can't run ahead of the reward window; a refused claim
  // opens no window and must release it here.
  SetRefreshState(Model::CurrencyType::Gold, true);
  if (DonatePanelManager::TryPurchaseItem(DonatePanelType::PrizeGoldPropose, PurchaseType::NONE, false))
    PresentReward(Model::CurrencyType::Gold, cachedCount);
  else
    SetRefreshState(Model::CurrencyType::Gold, false);
  // Reads the timer again, so the button matches whatever the attempt left behind.
  UpdateButton();
}

void DonationPanelPrizeGoldItem::UpdateButton() {
  // With no control there is nothing to claim or count down, so the button disappears altogether.
  if (!control) return itemButton->object.SetActive(false);
  ShowTimeLeft(control->GetCurrentTimer());
}

void DonationPanelPrizeGoldItem::ShowTimeLeft(TimeSpan left) {
  bool isDue = left <= TimeSpan();
  itemButton->SetInteractable(isDue);
  // Days are folded into the hours: 1 day, 2 hours, 3 minutes and 4 seconds read 26:03:04.
  buttonText->text =
      isDue ? LocalizationManager::GetTextByKey("Free")
            : Format("{0:D2}:{1:D2}:{2:D2}", left.Days() * 24 + left.Hours(), left.Minutes(), left.Seconds());
}
