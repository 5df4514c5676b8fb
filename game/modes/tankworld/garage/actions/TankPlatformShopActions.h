#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankPlatform;

// What the shop and rewards do to a platform of the garage.
// Least form: knows its platform.
class TankPlatformShopActions {
 public:
  explicit TankPlatformShopActions(TankPlatform& tank) : tank(tank) {}

 private:
  TankPlatform& tank;
};
}  // namespace Logic::Global::GameMode::TankMode
