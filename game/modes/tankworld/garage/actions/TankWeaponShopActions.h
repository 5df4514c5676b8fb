#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankWeapon;

// What the shop and rewards do to a main weapon of the garage.
// Least form: knows its main weapon.
class TankWeaponShopActions {
 public:
  explicit TankWeaponShopActions(TankWeapon& weapon) : weapon(weapon) {}

 private:
  TankWeapon& weapon;
};
}  // namespace Logic::Global::GameMode::TankMode
