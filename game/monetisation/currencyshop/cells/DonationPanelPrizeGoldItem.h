/*
 * Declares the cell for the timed free gold, which can't be shown unless preparation has found its
 * control.
 */
#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"
#include "runtime/calendar/TimeSpan.h"

class DonatePanelPrizeGoldControl;

// The free gold, or the time until there is more.
class DonationPanelPrizeGoldItem : public DonationPanelContentItem {
 public:
  Ref<Text> buttonText;
  FIELDS(DonationPanelPrizeGoldItem, DonationPanelContentItem, buttonText)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && control; }
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;

 private:
  void UpdateButton();
  void ShowTimeLeft(TimeSpan left);

  Ref<DonatePanelPrizeGoldControl> control;
  // The reward as ShowItem last read it; the claim returns only success or failure, so this is the
  // amount presented.
  int cachedCount = 0;
};
