#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankPlatform;

// What the shop and rewards do to a platform of the garage.
// Least form: what rewards need; it tells nobody.
class TankPlatformShopActions {
 public:
  explicit TankPlatformShopActions(TankPlatform& tank) : tank(tank) {}

  void Buy();
  bool Equip();

 private:
  TankPlatform& tank;
};
}  // namespace Logic::Global::GameMode::TankMode
