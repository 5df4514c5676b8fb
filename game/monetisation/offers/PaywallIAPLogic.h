#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP {
// Least form: it has no offers yet.
class PaywallIAPLogic : public AdditionalIAPLogic {
  FIELDS(PaywallIAPLogic, AdditionalIAPLogic)

 public:
  void CheckItemsToBlock() {}
  void RecheckPaywallItems(int /*levelIndex*/, int /*deathCount*/) {}
};
}  // namespace Logic::IAP
