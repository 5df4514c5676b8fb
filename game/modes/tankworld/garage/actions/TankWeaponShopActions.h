#pragma once

namespace Logic::Global::GameMode::TankMode {
class TankWeapon;

// What the shop and rewards do to a main weapon of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankWeaponShopActions {
 public:
  explicit TankWeaponShopActions(TankWeapon& weapon) : weapon(weapon) {}

  void Buy();
  bool Upgrade();
  bool UpgradeTo(int itemUpgrade);
  bool Equip();
  void Preview();

 private:
  TankWeapon& weapon;
};
}  // namespace Logic::Global::GameMode::TankMode
