#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP {
class BonusIAPItem;
// Least form: no item has been received.
class BonusLevelIAPLogic : public AdditionalIAPLogic {
  FIELDS(BonusLevelIAPLogic, AdditionalIAPLogic)

 public:
  static inline Event<PurchaseType> bonusReceived;
  static inline Event<> onBonusTowerReceived;

  bool GetIAPItem(PurchaseType, Ref<BonusIAPItem>& item, int& received) const {
    item = nullptr;
    received = 0;
    return false;
  }
  void BuyBonusIAPItem(PurchaseType) {}
  bool IsItemUnblocked(PurchaseType) const { return false; }
  bool IsAnyItemPurchased() const { return false; }
  bool CanShopOpenedWindow() const { return false; }

 protected:
  void ReadSaveData() override {}
};
}  // namespace Logic::IAP
