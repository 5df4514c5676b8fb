#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSkill;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace GameModes::TankMode::Scripts::Player {
// What the shop and rewards do to a skill of the garage.
// Least form: what rewards need; it tells nobody.
class TankSkillShopActions {
 public:
  explicit TankSkillShopActions(GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill) : skill(skill) {}

  void BuyCount(int count);
  bool Equip();

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill;
};
}  // namespace GameModes::TankMode::Scripts::Player
