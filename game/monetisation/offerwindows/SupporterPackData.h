#pragma once
#include "game/core/values/OptionalField.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "runtime/content/Asset.h"

class AnimationController;
class Sprite;

namespace Model {

struct SupporterPackItem {
  GamePrizeRewardItem item;
  OptionalField<Ref<Sprite>> icon;  // in place of the reward's own picture
  RECORD(item, icon)
};

// One of the three bundles for those who want to support the game.
class SupporterPackData : public Asset {
 public:
  std::string pacnName;      // in saved keys
  std::string pacnLongName;  // the key of the name that is shown
  Ref<AnimationController> animatorController;
  std::vector<SupporterPackItem> packItems;
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  float purchaseDiscount = 0;                                    // the share that is still paid
  std::string initialNonDiscount, initialDiscount, percentText;  // the old price, the price, and "40%"
  float iosPurchaseDiscount = 0;
  std::string iosInitialNonDiscount, iosInitialDiscount, iosPercentText;
  FIELDS(SupporterPackData, Asset, pacnName, pacnLongName, animatorController, packItems, purchaseType,
         purchaseDiscount, initialNonDiscount, initialDiscount, percentText, iosPurchaseDiscount, iosInitialNonDiscount,
         iosInitialDiscount, iosPercentText)

  int Length() const { return static_cast<int>(packItems.size()); }
  const SupporterPackItem& operator[](int index) const { return packItems.at(index); }
};

}  // namespace Model
