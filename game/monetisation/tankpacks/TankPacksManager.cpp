#include "game/monetisation/tankpacks/TankPacksManager.h"

#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::IAP::TankPacks {

bool TankPacksManager::IsBought(const TankPackData& pack) {
  return Saved::GetInt("TankPacksManagerPackBought-" + IAPPriceData::GetID(pack.purchaseType)) == 1;
}

void TankPacksManager::ShowPacksWindow(const Packs& packs) {
  WindowManager::CreateWindowImmediate(WindowHandler::TankPack, [this, packs](UI::UITankPack& window) {
    InitializePackWindow(window, packs, "", false);
  });
}

}  // namespace Logic::IAP::TankPacks
