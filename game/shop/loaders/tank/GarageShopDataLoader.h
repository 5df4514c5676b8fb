#pragma once

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// What the loaders of the garage's goods share. Their item indexes are uids.
class GarageShopDataLoader : public IndexedShopDataLoader {
 protected:
  using TankModeManager = Logic::Global::GameMode::TankMode::TankModeManager;
  using IndexedShopDataLoader::IndexedShopDataLoader;

  static auto& Garage() { return TankModeManager::TankModel(); }

  // Prices, pictures and texts at that upgrade. The record must know its own upgrades already.
  static void Describe(ShopData& record, const TankModeModuleShopData& data, int upgrade);

  template <class Record>
  static void Describe(Record& record, const TankModeModuleShopData& data, const GarageItem& item) {
    if constexpr (requires { record.isBought; }) record.isBought = item.IsBought();
    record.upgrade = item.Upgrade();
    record.maxUpgrade = data.MaxUpgrade();
    Describe(record, data, item.Upgrade());
  }
};
