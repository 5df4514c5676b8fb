/*
 * Declares the cell that pays gold for an advert; the payment is static and independent of the
 * cell, while the button and its countdown belong to the instance.
 */
#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

// Gold for watching an advert to its end.
class DonationPanelAdGoldItem : public DonationPanelContentItem {
 public:
  Ref<Text> buttonText;
  FIELDS(DonationPanelAdGoldItem, DonationPanelContentItem, buttonText)

  bool CanShow() override;
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnItemButtonClicked() override;

 private:
  static void Pay();
  void UpdateButton();
  void ShowCooldown(const std::string& timeLeft);
};
