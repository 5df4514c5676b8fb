/*
 * Sets up an offer that waits for a request for any scene but the tank level, made right after one
 * of the listed levels was won. The base class then queues the window for that scene.
 */
#pragma once
#include "game/monetisation/tankpacks/offers/ScheduleWindowOffers.h"

namespace Logic::IAP::TankPacks {

// Proposes a pack when the player leaves the road after a great win.
class AfterLevelWinOffers : public ScheduleWindowOffers {
 public:
  std::vector<int> winOnLevels{10, 20, 30};
  // With 1, a count of 0 passes and a count of 1 does not.
  int maxTotalPropositionCount = 1;
  FIELDS(AfterLevelWinOffers, ScheduleWindowOffers, winOnLevels, maxTotalPropositionCount)

 protected:
  void CreateConditions(Conditions& conditions, Key& propositionKey) override {
    propositionKey = KeyForEachLevel("tank pack after level win");
    conditions = ConditionsBuilder::WhenAnySceneButLoadingRequested(SceneType::LevelTankMode)
                     .IfSceneLoadingRequestedRightAfterLevelCompleted(std::nullopt)
                     .IfLastLevelWin(IndexesOf(winOnLevels))
                     .WithTotalPropositionsCountInRange(RangedInt::LessThan(maxTotalPropositionCount), propositionKey)
                     .Build();
  }
};

}  // namespace Logic::IAP::TankPacks
