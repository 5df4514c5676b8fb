#pragma once
#include "game/monetisation/tankpacks/TankPacksManager.h"

namespace Logic::IAP::TankPacks {

// Least form: holds the offer that waits for a level; nothing makes one yet.
class TankPacksOffers : public Singleton<TankPacksOffers> {
  FIELDS(TankPacksOffers, Singleton)

 public:
  static inline bool HasOfferToShowInLevel = false;
  static inline Ref<IPack> Pack;

  static void InitializePackWindow(UI::UITankPack& window, const TankPacksManager::Packs& packs) {
    TankPacksManager::Instance().InitializePackWindow(window, packs, "", true);
  }
};

}  // namespace Logic::IAP::TankPacks
