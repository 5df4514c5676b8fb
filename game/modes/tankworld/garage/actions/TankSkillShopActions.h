#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSkill;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace GameModes::TankMode::Scripts::Player {
// What the shop and rewards do to a skill of the garage.
// Least form: knows its skill.
class TankSkillShopActions {
 public:
  explicit TankSkillShopActions(GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill) : skill(skill) {}

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill;
};
}  // namespace GameModes::TankMode::Scripts::Player
