#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankShield;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace Logic::Global::GameMode::TankMode::Data {
// What the shop and rewards do to a shield of the garage.
// Least form: what rewards need; it tells nobody.
class TankShieldShopActions {
 public:
  explicit TankShieldShopActions(GameModes::TankMode::Scripts::Player::Data::Model::TankShield& shield)
      : shield(shield) {}

  void Buy();
  void UpgradeTo(int itemUpgrade);
  bool Equip();
  void Preview() {}

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankShield& shield;
};
}  // namespace Logic::Global::GameMode::TankMode::Data
