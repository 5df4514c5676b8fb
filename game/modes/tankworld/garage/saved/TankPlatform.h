#pragma once
#include "game/modes/tankworld/garage/actions/TankPlatformShopActions.h"
#include "game/modes/tankworld/garage/saved/TankModule.h"

class TankModeTankData;

namespace Logic::Global::GameMode::TankMode {
// A platform in the garage, with its modules. Those that it cannot do without are owned before the platform is.
class TankPlatform : public GarageItem {
 public:
  TankPlatform(const std::string& prefix, const TankModeTankData& data);

  OwnedByUid<TankModule> Modules() const { return ByUid(modules); }
  int AmountModules() const { return static_cast<int>(modules.size()); }
  TankPlatformShopActions ShopActions() { return TankPlatformShopActions(*this); }

 private:
  std::vector<Owned<TankModule>> modules;
};
}  // namespace Logic::Global::GameMode::TankMode
