#pragma once
#include "runtime/object/Component.h"

enum class PurchaseType : int;
enum class BankId : int;
class DonatePanelManager;

ENUM(DonatePanelType, JewelPropose, GoldPropose, AdGoldPropose, PrizeGoldPropose, NoAdsPropose, DoubleRewardPropose,
     SpecialItemsProposes, PacksPropose)

// The rules of one kind of the currency shop's wares. Its cells only show, and hand each purchase to it.
class DonatePanelItemControl : public Component {
 public:
  DonatePanelType panelType = DonatePanelType::JewelPropose;
  FIELDS(DonatePanelItemControl, Component, panelType)

  // False when it refuses: then nothing has changed.
  virtual bool TryPurchaseItem(PurchaseType type, bool isWeekend) = 0;
  virtual bool TryPurchaseItem(BankId id, bool isWeekend) = 0;
  virtual void InitializeControl(Ref<DonatePanelManager> owner) { manager = owner; }
  virtual bool TryGetPrice(PurchaseType /*purchase*/, float& price) const {
    price = 0;
    return false;
  }

 protected:
  template <class Pack, class Key>
  static Ref<Pack> FirstPackWith(const std::vector<Ref<Pack>>& packs, Key Pack::*field, Key key) {
    for (const Ref<Pack>& pack : packs)
      if (pack && pack.Get()->*field == key) return pack;
    return nullptr;
  }

  Ref<DonatePanelManager> manager;
};
