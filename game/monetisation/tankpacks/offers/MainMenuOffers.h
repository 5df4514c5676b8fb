/*
 * Sets up an offer for a request for the main menu, made after enough losses in this session. The
 * base class queues the window there.
 */
#pragma once
#include "game/monetisation/tankpacks/offers/ScheduleWindowOffers.h"

namespace Logic::IAP::TankPacks {

// Proposes a pack in the main menu to a player who keeps losing.
class MainMenuOffers : public ScheduleWindowOffers {
 public:
  // The bound is included: with 2, two losses pass and one does not.
  int minLostCount = 2;
  int maxOneSessionPropositionCount = 1;
  FIELDS(MainMenuOffers, ScheduleWindowOffers, minLostCount, maxOneSessionPropositionCount)

 protected:
  void CreateConditions(Conditions& conditions, Key& propositionKey) override {
    // The second half is the same on each level, so showings are counted together.
    propositionKey = std::make_shared<OfferPropositionKey>("tank pack in main menu", [] { return ""; });
    conditions =
        ConditionsBuilder::WhenSceneLoadingRequested(SceneType::SceneMainMenu)
            .IfLostPerSessionInRange(RangedInt::GreaterOrEquals(minLostCount))
            .WithOneSessionPropositionsCountInRange(RangedInt::LessThan(maxOneSessionPropositionCount), propositionKey)
            .Build();
  }
};

}  // namespace Logic::IAP::TankPacks
