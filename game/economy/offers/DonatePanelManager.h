#pragma once
#include "game/core/util/Singleton.h"
#include "game/economy/offers/DonatePanelItemControl.h"

// Holds the controls of the currency shop, and passes each purchase to the one of its kind.
class DonatePanelManager : public Singleton<DonatePanelManager> {
 public:
  std::vector<Ref<DonatePanelItemControl>> items;
  FIELDS(DonatePanelManager, Singleton, items)

  static bool TryPurchaseItem(DonatePanelType panelType, PurchaseType type, bool isWeekend);
  static bool TryPurchaseItem(DonatePanelType panelType, BankId id, bool isWeekend);
  static Ref<DonatePanelItemControl> GetItem(DonatePanelType panelType);
  static bool IsWeekend();
  static bool TryGetPrice(PurchaseType purchase, float& price);  // of a pack of jewels, in dollars

  void OnStart() override;
};
