#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankShield;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace Logic::Global::GameMode::TankMode::Data {
// What the shop and rewards do to a shield of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankShieldShopActions {
 public:
  explicit TankShieldShopActions(GameModes::TankMode::Scripts::Player::Data::Model::TankShield& shield)
      : shield(shield) {}

  void Buy();
  bool Upgrade();
  bool UpgradeTo(int itemUpgrade);
  bool Equip();
  void ClearEquip();
  void Preview();

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankShield& shield;
};
}  // namespace Logic::Global::GameMode::TankMode::Data
