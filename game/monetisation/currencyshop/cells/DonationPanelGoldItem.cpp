/*
 * Sells a pack of gold for jewels. OnPrepare looks up the pack by itemId, and ShowItem decides
 * whether the weekend price holds. The click passes that same decision on, so the purchase follows
 * the price on display.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelGoldItem.h"

#include "game/core/util/RefAs.h"
#include "game/economy/offers/DonatePanelGoldControl.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/monetisation/currencyshop/data/DonateGoldData.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"

void DonationPanelGoldItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  if (Ref control = RefAs<DonatePanelGoldControl>(DonatePanelManager::GetItem(DonatePanelType::GoldPropose)))
    cachedData = control->GetData(itemId);
  // A pack that isn't found hides the cell, and CanShow then keeps ShowItem away from the empty
  // data.
  if (!cachedData) return object.SetActive(false);
  SetImage(cachedData->itemIcon);
  SetCount(std::to_string(cachedData->purchaseCount));
}

void DonationPanelGoldItem::ShowItem() {
  if (!CanShow()) return;
  isWeekend = ShowWeekendDiscount(cachedData->weekendDiscount);
  priceButton->Setup(Model::CurrencyType::Jewel,
                     isWeekend ? cachedData->weekendPriceInJewels : cachedData->fullPriceInJewels);
}

void DonationPanelGoldItem::OnItemButtonClicked() {
  // Frozen before the purchase can change the gold. After a success the reward window releases the
  // counter; after a failure it is released here.
  SetRefreshState(Model::CurrencyType::Gold, true);
  if (DonatePanelManager::TryPurchaseItem(DonatePanelType::GoldPropose, itemId, isWeekend))
    PresentReward(Model::CurrencyType::Gold, cachedData->purchaseCount);
  else
    SetRefreshState(Model::CurrencyType::Gold, false);
}
