/*
 * Lists the modules of the platform chosen in the parent panel, builds their records and marks the
 * selected ones. ListItems stores the platform's uid in tankUid and the other methods read it
 * there, so the listing has to run first.
 */
#include "game/shop/loaders/tank/TankModeTankPartsShopDataLoader.h"

#include "game/economy/ShopSorterModule.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/shop/items/tank/TankModeTankModulesShopData.h"

std::vector<int> TankModeTankPartsShopDataLoader::ListItems() {
  tankUid = ParentItem(ShopPanelDataType::TankMode_Tank);
  auto platform = Garage().Tanks()[tankUid];
  std::vector<int> uids = GarageShopDataLoader::ListItems();
  // Without a platform every uid is erased and the list comes out empty.
  std::erase_if(uids, [&](int uid) { return !platform || !platform->Modules()[uid]; });
  return uids;
}

ShopDataPtr TankModeTankPartsShopDataLoader::LoadOneItem(int uid) {
  auto data = TankModeManager::TanksDataContainer()[tankUid]->GetModuleDataByUID(uid);
  auto record = std::make_shared<TankModeTankModulesShopData>();
  record->itemIndex = uid;
  record->tankUid = tankUid;
  Describe(*record, data->ShopData(), *Garage().Tanks()[tankUid]->Modules()[uid]);
  return record;
}

AdditionalShopData TankModeTankPartsShopDataLoader::AdditionalDataChanged() {
  auto platform = Garage().Tanks()[tankUid];
  // Entries are placed by list position, not by uid. With three modules listed and the second
  // selected, the result is NoItem, 1, NoItem.
  std::vector<int> fitted(platform ? platform->AmountModules() : 0, NoItem);
  for (int position = 0; position < std::ssize(indexesList); position++)
    if (platform->Modules()[indexesList[position]]->IsSelected()) fitted[position] = position;
  return ListData({.upgradable = true, .selectControlable = true}, fitted);
}
