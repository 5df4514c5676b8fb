#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "runtime/content/Asset.h"

// One good of the shop at a discount, and what has to happen before it is offered. Levels count from 1.
class GoldOfferData : public Asset {
 public:
  std::string offerName;
  int offerDuration = 0;  // seconds
  int offerDiscountAmount = 0;
  bool checkForBetterItem = false;
  bool haveStartCondition = false;  // only once levelToStart is won
  int levelToStart = 1;
  bool limitLevels = false;  // never again once levelToEndOffer is won
  int levelToEndOffer = 0;
  OfferTermsType termType = OfferTermsType::None;
  std::vector<LevelType> targetMode;  // none: all
  GamePrizeRewardItem offerReward;
  FIELDS(GoldOfferData, Asset, offerName, offerDuration, offerDiscountAmount, checkForBetterItem, haveStartCondition,
         levelToStart, limitLevels, levelToEndOffer, termType, targetMode, offerReward)

  ShopPanelDataType OfferRewardType() const { return offerReward.itemType; }
  bool IsTargetMode(LevelType mode) const { return targetMode.empty() || std::ranges::count(targetMode, mode) > 0; }
};

// The offer that has been chosen for the player.
struct GoldOfferPropose {
  Ref<GoldOfferData> Data;
  int Cost = 0;
  bool RequireForceShow = false;  // the next level begins with its window

  void Dispose() { *this = {}; }
};
