/*
 * Declares a shop cell for a one-time product, whose type decides how CheckStatus() sets the
 * buttons and whether the cell reads as received.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/currencyshop/plain/DonationItem.h"

// What is bought once, such as doubled gold.
class NonConsumableDonationItem : public DonationItem {
 public:
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  FIELDS(NonConsumableDonationItem, DonationItem, purchaseType)

  void CheckStatus();
  void DoublingItemBought();
  OPERATIONS(DonationItem, CheckStatus, DoublingItemBought)

 private:
  Routine Flash();
};
