#include "game/monetisation/tankpacks/offers/ScheduleWindowOffers.h"

#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace Logic::IAP::TankPacks {

void ScheduleWindowOffers::OnTriggered(std::optional<SceneType> scene, Ref<TankPackData> pack, Key propositionKey) {
  if (!scene) return;
  auto fill = [pack, propositionKey](UI::UITankPack& window) {
    TankPacksManager::InitializePackWindow(window, {pack}, true);
    window.Opened.Add(Ref(window), [propositionKey](UIWindowManager::IWindow&) { propositionKey->PropositionShown(); });
  };
  // Of two offers that wait for one scene, the second must not sell what the first has just sold.
  auto isForSale = [pack] { return !TankPacksManager::IsBought(*pack); };
  WindowManager::EnqueueOrScheduleWindow(*scene, TankPacksManager::PacksWindowHandler(), fill, isForSale);
}

}  // namespace Logic::IAP::TankPacks
