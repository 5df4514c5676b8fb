#pragma once
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/time/Routine.h"

namespace Logic::IAP::TankPacks {

class OfferPropositionKey;

// Arms the offers on its object, and holds the one that waits for a level's display to show it.
class TankPacksOffers : public Singleton<TankPacksOffers> {
  FIELDS(TankPacksOffers, Singleton)

 public:
  static inline bool HasOfferToShowInLevel = false;
  static inline std::shared_ptr<OfferPropositionKey> PropositionKey;
  static inline Ref<TankPackData> Pack;

  static void InitializePackWindow(UI::UITankPack& window, const TankPacksManager::Products& packs);

  void OnDestroyed() override;

 protected:
  void Initialize() override { StartRoutine(ArmOffers()); }

 private:
  Routine ArmOffers();
  static void ClearPendingOffer();
};

}  // namespace Logic::IAP::TankPacks
