#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

class ItemCurrencyControl;
namespace View {
class ToggleableObjects;
}

// What the store sells once. Bought, it looks owned, and the next time the shop opens it is gone.
class DonationPanelSingleItem : public DonationPanelContentItem {
 public:
  Ref<View::ToggleableObjects> buttonToggle;
  Ref<ItemCurrencyControl> currencyControl;
  FIELDS(DonationPanelSingleItem, DonationPanelContentItem, buttonToggle, currencyControl)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && IsPurchasable(); }
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  bool IsPurchasable() const override = 0;
  void ShowState();

 private:
  void OnPurchaseCompleted(std::string /*productId*/) { ShowState(); }
};
