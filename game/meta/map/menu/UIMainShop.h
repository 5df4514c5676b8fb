#pragma once
#include "game/economy/offers/IngameProposalManager.h"
#include "game/ui/framework/widgets/UIBase.h"

// Brings up the offer to remove adverts in the shop, when that is waiting.
class UIMainShop : public UIBase {
  FIELDS(UIMainShop, UIBase)

 public:
  void OnStart() override {
    if (IngameProposalManager::NoadsOfferReadyToShow()) LoadSpecialNoAdsOfferWindow();
  }
};
