#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSubWeapon;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace Logic::Global::GameMode::TankMode::Data {
// What the shop and rewards do to a sub-weapon of the garage.
// Least form: what rewards need; it tells nobody.
class TankSubWeaponActions {
 public:
  explicit TankSubWeaponActions(GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeapon& subWeapon)
      : subWeapon(subWeapon) {}

  void Buy();
  void Preview() {}

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeapon& subWeapon;
};
}  // namespace Logic::Global::GameMode::TankMode::Data
