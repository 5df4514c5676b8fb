#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP {
// Least form: it has no offers yet.
class PaywallIAPLogic : public AdditionalIAPLogic {
  FIELDS(PaywallIAPLogic, AdditionalIAPLogic)

 public:
  void CheckItemsToBlock() {}
  void RecheckPaywallItems(int /*levelIndex*/, int /*deathCount*/) {}
  bool CanShowItem() const { return false; }
  bool IsTimerActive() const { return false; }
};
}  // namespace Logic::IAP
