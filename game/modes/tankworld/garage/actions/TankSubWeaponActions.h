#pragma once

namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSubWeapon;
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model

namespace Logic::Global::GameMode::TankMode::Data {
// What the shop and rewards do to a sub-weapon of the garage.
// The price, and whether the player may, are the caller's matter. False means that nothing has changed.
class TankSubWeaponActions {
 public:
  explicit TankSubWeaponActions(GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeapon& subWeapon)
      : subWeapon(subWeapon) {}

  void Buy();  // one piece
  bool Upgrade();
  // Slots go by their place on the platform. Platform and slot are those chosen in the shop; so is a tankUid of -1.
  bool Equip(int& slotId);
  void ClearEquip(int slotId, int tankUid);
  int GetEmptySlot() const;  // its uid, or -1
  void Preview();
  // A piece was lost in battle: no platform keeps more of them mounted than are left.
  void Subtract(int slotUid);

 private:
  GameModes::TankMode::Scripts::Player::Data::Model::TankSubWeapon& subWeapon;
};
}  // namespace Logic::Global::GameMode::TankMode::Data
