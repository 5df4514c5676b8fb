#pragma once
#include "game/core/util/Singleton.h"
#include "game/economy/offers/DonatePanelItemControl.h"

// Least form: finds its controls; it knows no prices yet.
class DonatePanelManager : public Singleton<DonatePanelManager> {
 public:
  std::vector<Ref<DonatePanelItemControl>> items;
  FIELDS(DonatePanelManager, Singleton, items)

  static Ref<DonatePanelItemControl> GetItem(DonatePanelType panelType) {
    if (!instance) return nullptr;
    for (Ref<DonatePanelItemControl> item : instance->items)
      if (item->panelType == panelType) return item;
    return nullptr;
  }
  static bool TryGetPrice(PurchaseType, float& /*price*/) { return false; }
};
