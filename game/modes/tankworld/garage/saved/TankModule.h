#pragma once
#include "game/modes/tankworld/garage/actions/TankModuleShopActions.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

namespace Logic::Global::GameMode::TankMode {
// One module of one platform in the garage. To own it is to have it fitted.
class TankModule : public GarageItem {
 public:
  TankModule(const std::string& prefix, int moduleUid, int maxUpgrade)
      : GarageItem(prefix, moduleUid, "", maxUpgrade) {}

  bool IsSelected() const { return IsBought(); }
  TankModuleShopActions ShopActions() { return TankModuleShopActions(*this); }
};
}  // namespace Logic::Global::GameMode::TankMode
