/*
 * Sets up an offer for the start of a level restarted after a loss to its boss. Instead of queuing
 * a window, it leaves the pack and its key in static fields of TankPacksOffers for use within the
 * level.
 */
#pragma once
#include "game/monetisation/tankpacks/TankPacksOffers.h"
#include "game/monetisation/tankpacks/offers/ATankPacksOffers.h"

namespace Logic::IAP::TankPacks {

// Proposes a pack when a level begins again whose boss has just killed the player.
class KilledByBossOffers : public ATankPacksOffers {
 public:
  // Level numbers counted from one; IndexesOf turns the 10 into index 9.
  std::vector<int> killedOnLevels{10};
  int maxTotalPropositionCount = 1;
  FIELDS(KilledByBossOffers, ATankPacksOffers, killedOnLevels, maxTotalPropositionCount)

 protected:
  void CreateConditions(Conditions& conditions, Key& propositionKey) override {
    propositionKey = KeyForEachLevel("tank pack after killed by boss and reload");
    conditions = ConditionsBuilder::WhenStartLevel()
                     .IfLastLevelLost(IndexesOf(killedOnLevels))
                     .IfLastKilledByBoss()
                     .IfRestartLevelRequested()
                     .WithTotalPropositionsCountInRange(RangedInt::LessThan(maxTotalPropositionCount), propositionKey)
                     .Build();
  }

  void OnTriggered(std::optional<SceneType>, Ref<TankPackData> pack, Key propositionKey) override {
    // There is one slot for all offers, so a later trigger overwrites the pack and key of an
    // earlier one.
    TankPacksOffers::HasOfferToShowInLevel = true;
    TankPacksOffers::PropositionKey = propositionKey;
    TankPacksOffers::Pack = pack;
  }
};

}  // namespace Logic::IAP::TankPacks
