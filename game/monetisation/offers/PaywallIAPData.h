#pragma once
#include "game/monetisation/offers/PaywallData.h"

namespace Logic::IAP {

ENUM(PaywallDataWindowType, OneItem, MultipleItems)

// A pack for a player who keeps losing. Whoever owns one of its main items is not offered it.
class PaywallIAPData : public PaywallData {
 public:
  PaywallDataWindowType windowType = PaywallDataWindowType::OneItem;
  Ref<Sprite> mainImage;
  int deathsToActivate = 0;  // on one level
  FIELDS(PaywallIAPData, PaywallData, windowType, mainImage, deathsToActivate)

  void ValidateItem(bool extended);
};

}  // namespace Logic::IAP
