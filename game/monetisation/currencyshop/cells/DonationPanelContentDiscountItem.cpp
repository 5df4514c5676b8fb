/*
 * Puts the discount badge on an offer or takes it off. ShowWeekendDiscount also returns its
 * decision, so that a derived cell can choose the price that matches the badge.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelContentDiscountItem.h"

#include "game/core/text/Wording.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void DonationPanelContentDiscountItem::EnableDiscount(const std::string& text) {
  discountAmountText->text = text;
  discountHolder->SetActive(true);
}

bool DonationPanelContentDiscountItem::ShowWeekendDiscount(int percent) {
  // A percentage of zero or less gives no discount, even at the weekend.
  bool holds = percent > 0 && DonatePanelManager::IsWeekend();
  holds ? EnableDiscount(Wording::Percent(std::to_string(percent))) : DisableDiscount();
  return holds;
}
