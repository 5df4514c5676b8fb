#pragma once
#include "game/data/records/offers/GameTimer.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/monetisation/offers/PaidOfferData.h"

namespace Logic::IAP {

// An offer that belongs to a stretch of the campaign, and runs for a while once it is made.
class PaywallData : public PaidOfferData {
 public:
  GameTimer timeToEnd;
  int minLevelToCheck = 0, maxLevelToCheck = 0;  // from 0, both included
  std::vector<GamePrizeRewardItem> itemList;
  FIELDS(PaywallData, PaidOfferData, timeToEnd, minLevelToCheck, maxLevelToCheck, itemList)

  int Count() const { return static_cast<int>(itemList.size()); }
  const GamePrizeRewardItem& Item(int index) const { return itemList.at(index); }
  const GamePrizeRewardItem& operator[](int index) const { return Item(index); }

  bool Covers(int levelIndex) const { return levelIndex >= minLevelToCheck && levelIndex <= maxLevelToCheck; }
  bool AreLevelsCompleted() const;
};

}  // namespace Logic::IAP
