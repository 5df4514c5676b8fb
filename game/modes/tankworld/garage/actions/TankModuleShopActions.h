#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankModule;

// What the shop and rewards do to a module of the garage.
// Least form: what rewards need; it tells nobody.
class TankModuleShopActions {
 public:
  explicit TankModuleShopActions(TankModule& module) : module(module) {}

  void Buy();
  void UpgradeTo(int itemUpgrade);

 private:
  TankModule& module;
};
}  // namespace Logic::Global::GameMode::TankMode
