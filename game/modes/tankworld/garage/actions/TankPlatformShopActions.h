#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankPlatform;

// What the shop and rewards do to a platform of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankPlatformShopActions {
 public:
  explicit TankPlatformShopActions(TankPlatform& tank) : tank(tank) {}

  void Buy();
  bool Upgrade();
  bool UpgradeTo(int itemUpgrade);
  bool Equip();
  void Preview();

 private:
  TankPlatform& tank;
};
}  // namespace Logic::Global::GameMode::TankMode
