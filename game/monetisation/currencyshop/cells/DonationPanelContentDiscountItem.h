#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

// An offer that can wear a badge with its discount.
class DonationPanelContentDiscountItem : public DonationPanelContentItem {
 public:
  Ref<SceneObject> discountHolder;
  Ref<Text> discountAmountText;
  FIELDS(DonationPanelContentDiscountItem, DonationPanelContentItem, discountHolder, discountAmountText)

 protected:
  void EnableDiscount(const std::string& text);
  void DisableDiscount() { discountHolder->SetActive(false); }
  bool ShowWeekendDiscount(int percent);  // whether it holds today
};
