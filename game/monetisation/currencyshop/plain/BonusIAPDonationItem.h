#pragma once
#include "game/monetisation/currencyshop/plain/NonConsumableDonationItem.h"

class DonationPanel;

// The prize of a block of bonus levels, and whether the player has it.
class BonusIAPDonationItem : public NonConsumableDonationItem {
 public:
  Ref<DonationPanel> donationPanel;  // may be missing
  Ref<Text> itemTitle;
  std::vector<Ref<Image>> buttonStates;  // to be had, received
  FIELDS(BonusIAPDonationItem, NonConsumableDonationItem, donationPanel, itemTitle, buttonStates)

  void SetButtonsState(bool received) override;
  void BuyClick();
  void OnInfoButtonClick() {}
  OPERATIONS(NonConsumableDonationItem, BuyClick, OnInfoButtonClick)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OnItemReceived(PurchaseType type);
  void OnPurchaseFailed(std::string productId);
};
