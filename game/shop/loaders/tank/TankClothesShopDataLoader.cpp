/*
 * Reports which piece the gunner wears on the body region being loaded, as a position in the list.
 */
#include "game/shop/loaders/tank/TankClothesShopDataLoader.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

AdditionalShopData TankClothesShopDataLoader::AdditionalDataChanged() {
  return ListData(
      {}, {PositionOf(TankModeManager::TankModel().WeaponStickman().EquippedClothes()[bodyRegionToLoad].Index())});
}
