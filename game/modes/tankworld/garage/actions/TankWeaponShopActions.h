#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankWeapon;

// What the shop and rewards do to a main weapon of the garage.
// Least form: what rewards need; it tells nobody.
class TankWeaponShopActions {
 public:
  explicit TankWeaponShopActions(TankWeapon& weapon) : weapon(weapon) {}

  void Buy();
  void UpgradeTo(int itemUpgrade);
  bool Equip();

 private:
  TankWeapon& weapon;
};
}  // namespace Logic::Global::GameMode::TankMode
