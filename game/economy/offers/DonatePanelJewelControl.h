#pragma once
#include "game/economy/offers/DonatePanelItemControl.h"

class DonateJewelData;

// Sells packs of jewels through the store, and delivers those that it reports as paid.
class DonatePanelJewelControl : public DonatePanelItemControl {
 public:
  // Both just before the jewels are added.
  static inline Event<PurchaseType> OnItemPurchased;
  static inline Event<BankId> OnItemPurchasedId;

  std::vector<Ref<DonateJewelData>> jewelData;
  FIELDS(DonatePanelJewelControl, DonatePanelItemControl, jewelData)

  Ref<DonateJewelData> GetData(PurchaseType type) const;
  Ref<DonateJewelData> GetData(BankId id) const;

  // True only says that the store was asked.
  bool TryPurchaseItem(PurchaseType type, bool isWeekend) override;
  bool TryPurchaseItem(BankId id, bool isWeekend) override;
  bool TryGetPrice(PurchaseType purchase, float& price) const override;

  // False when it has no such pack: the store then keeps the purchase.
  bool PurchaseCallback(const std::string& productId);

 private:
  static bool AskStoreFor(const DonateJewelData& pack, bool atWeekendPrice);
};
