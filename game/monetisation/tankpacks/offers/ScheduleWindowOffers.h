#pragma once
#include "game/monetisation/tankpacks/offers/ATankPacksOffers.h"

namespace Logic::IAP::TankPacks {

// An offer whose window opens in the scene that the player is on his way to.
class ScheduleWindowOffers : public ATankPacksOffers {
  FIELDS(ScheduleWindowOffers, ATankPacksOffers)

 protected:
  void OnTriggered(std::optional<SceneType> scene, Ref<TankPackData> pack, Key propositionKey) override;
};

}  // namespace Logic::IAP::TankPacks
