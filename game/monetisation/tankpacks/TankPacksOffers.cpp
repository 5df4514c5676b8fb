/*
 * Starts the offers one frame after the component and drops the waiting offer once its window has
 * opened or the component is destroyed.
 */
#include "game/monetisation/tankpacks/TankPacksOffers.h"

#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/monetisation/tankpacks/offers/ATankPacksOffers.h"
#include "game/monetisation/tankpacks/rules/Observers.h"

namespace Logic::IAP::TankPacks {

Routine TankPacksOffers::ArmOffers() {
  co_await NextFrame();
  for (Ref<ATankPacksOffers> offers : GetAll<ATankPacksOffers>()) offers->Initialize();
  Observers::Observers::Initialize();
}

void TankPacksOffers::OnDestroyed() {
  // A duplicate that is destroyed must not clear the shared state of the instance in use.
  if (instance.Id() != Id()) return;
  Observers::Observers::Dispose();
  ClearPendingOffer();
}

void TankPacksOffers::InitializePackWindow(UI::UITankPack& window, const TankPacksManager::Products& packs) {
  TankPacksManager::InitializePackWindow(window, packs, true);
  window.Opened.Add(Ref(window), [](UIWindowManager::IWindow&) {
    // Reported on opening, and before the clearing, which lets go of the key.
    if (PropositionKey) PropositionKey->PropositionShown();
    ClearPendingOffer();
  });
}

void TankPacksOffers::ClearPendingOffer() {
  HasOfferToShowInLevel = false;
  PropositionKey = nullptr;
  Pack = nullptr;
}

}  // namespace Logic::IAP::TankPacks
