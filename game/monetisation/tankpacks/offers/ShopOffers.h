#pragma once
#include "game/monetisation/tankpacks/offers/ScheduleWindowOffers.h"

namespace Logic::IAP::TankPacks {

// Proposes a pack to a player who keeps losing and goes from a loss straight to the shop.
class ShopOffers : public ScheduleWindowOffers {
 public:
  int minLostCount = 2;
  int maxOneSessionPropositionCount = 1;
  FIELDS(ShopOffers, ScheduleWindowOffers, minLostCount, maxOneSessionPropositionCount)

 protected:
  void CreateConditions(Conditions& conditions, Key& propositionKey) override {
    propositionKey = KeyForEachLevel("tank pack in shop after lost");
    conditions =
        ConditionsBuilder::WhenSceneLoadingRequested(SceneType::SceneShop)
            .IfSceneLoadingRequestedRightAfterLevelCompleted(std::nullopt)
            .IfLastLevelLost({})
            .IfLostPerSessionInRange(RangedInt::GreaterOrEquals(minLostCount))
            .WithOneSessionPropositionsCountInRange(RangedInt::LessThan(maxOneSessionPropositionCount), propositionKey)
            .Build();
  }
};

}  // namespace Logic::IAP::TankPacks
