#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankModule;

// What the shop and rewards do to a module of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankModuleShopActions {
 public:
  explicit TankModuleShopActions(TankModule& module) : module(module) {}

  void Buy();
  bool Upgrade();
  bool UpgradeTo(int itemUpgrade);
  bool Equip() { return true; }  // to own it is to have it fitted

 private:
  TankModule& module;
};
}  // namespace Logic::Global::GameMode::TankMode
