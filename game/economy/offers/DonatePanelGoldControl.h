/*
 * Lets a gold pack be bought by either of two keys, both of which lead to the same private Sell.
 */
#pragma once
#include "game/economy/offers/DonatePanelItemControl.h"

class DonateGoldData;

// Sells packs of gold for jewels.
class DonatePanelGoldControl : public DonatePanelItemControl {
 public:
  static inline Event<PurchaseType> OnItemPurchased;

  // Empty entries are skipped in a lookup, and of two packs with the same key the first wins.
  std::vector<Ref<DonateGoldData>> goldData;
  FIELDS(DonatePanelGoldControl, DonatePanelItemControl, goldData)

  Ref<DonateGoldData> GetData(PurchaseType type) const;
  Ref<DonateGoldData> GetData(BankId id) const;

  bool TryPurchaseItem(PurchaseType type, bool isWeekend) override;
  bool TryPurchaseItem(BankId id, bool isWeekend) override;

 private:
  static bool Sell(const DonateGoldData& pack, bool atWeekendPrice);
};
