#pragma once
#include "runtime/graphics/Sprite.h"

namespace Logic::IAP {

// Least form: the price of a special item, which is of no kind yet.
class BonusIAPItem : public Asset {
 public:
  int priceInJewels = 0;
  FIELDS(BonusIAPItem, Asset, priceInJewels)
};

// Least form: answers as for an item of no kind.
class BonusIAPHelper {
 public:
  static Ref<Sprite> GetItemSprite(const BonusIAPItem&) { return nullptr; }
  static std::string GetItemNameKey(const BonusIAPItem&) { return "None"; }
};

}  // namespace Logic::IAP
