/*
 * Offers one bonus-level prize as a cell of the currency shop. The cell can be shown only while
 * the base class agrees, cachedItem is set and IsPurchasable() holds.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

class UIPriceButton;
namespace Logic::IAP {
class BonusIAPItem;
}
namespace View {
class ToggleableObjects;
}

// The prize of a block of bonus levels, for jewels. Once received it stays in sight, as owned.
class DonationPanelSpecialItem : public DonationPanelContentItem {
 public:
  PurchaseType purchaseType = PurchaseType::NONE;
  Ref<View::ToggleableObjects> buttonToggle;
  Ref<UIPriceButton> priceButton;
  FIELDS(DonationPanelSpecialItem, DonationPanelContentItem, purchaseType, buttonToggle, priceButton)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && cachedItem && IsPurchasable(); }
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  void OnInfoButtonClicked() override;
  bool IsPurchasable() const override;

 private:
  // The type is ignored: whichever prize was received, the cell draws itself again through
  // ShowItem().
  void OnItemReceived(PurchaseType) { ShowItem(); }

  // While this is null CanShow() is false, and IsPurchasable() isn't asked.
  Ref<Logic::IAP::BonusIAPItem> cachedItem;
};
