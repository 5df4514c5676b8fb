#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"
#include "runtime/time/Tween.h"

struct EndlessModePriceItem;
class UIPriceButton;

// A pack of tickets for the endless mode.
class DonationPanelTicketItem : public DonationPanelContentItem {
 public:
  Ref<UIPriceButton> priceButton;
  int itemIndex = 0;  // 0: the small pack, else the big one
  FIELDS(DonationPanelTicketItem, DonationPanelContentItem, priceButton, itemIndex)

  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  bool IsPurchasable() const override;

 private:
  const EndlessModePriceItem& Pack() const;
  void OnTicketCountChanged(int) { RestoreButton(); }

  Tween soundStopper;
};
