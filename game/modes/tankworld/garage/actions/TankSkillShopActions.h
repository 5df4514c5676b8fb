#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSkill;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace GameModes::TankMode::Scripts::Player {
// What the shop and rewards do to a skill of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankSkillShopActions {
 public:
  explicit TankSkillShopActions(GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill) : skill(skill) {}

  void Buy() { BuyCount(1); }
  void BuyCount(int count);
  bool Upgrade();
  bool Equip();  // into the first empty slot
  void ClearEquip(int slotIndex);

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankSkill& skill;
};
}  // namespace GameModes::TankMode::Scripts::Player
