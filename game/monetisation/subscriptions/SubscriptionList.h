#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/content/Content.h"

// One term of the subscription. The texts stand in for prices that the store has not told.
struct SubscriptionListItem {
  PurchaseType type = PurchaseType::NONE;
  std::string androidDefaultPrice, iosDefaultPrice, androidDefaultPriceNonDiscount, iosDefaultPriceNonDiscount;
  int androidDiscount = 0, iosDiscount = 0;  // in per cent
  RECORD(type, androidDefaultPrice, iosDefaultPrice, androidDefaultPriceNonDiscount, iosDefaultPriceNonDiscount,
         androidDiscount, iosDiscount)

  PurchaseType Type() const { return type; }
  const std::string& DefaultPrice() const { return androidDefaultPrice; }
  const std::string& DefaultPriceNonDiscount() const { return androidDefaultPriceNonDiscount; }
  int Discount() const { return androidDiscount; }
};

// The terms that are offered, in the order in which they are shown.
class SubscriptionList : public Asset {
 public:
  std::vector<SubscriptionListItem> subscriptions;
  FIELDS(SubscriptionList, Asset, subscriptions)

  int Length() const { return static_cast<int>(subscriptions.size()); }
  const SubscriptionListItem& Item(int index) const { return subscriptions.at(index); }
};
