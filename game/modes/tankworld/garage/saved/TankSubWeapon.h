#pragma once
#include "game/modes/tankworld/garage/actions/TankSubWeaponActions.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
// How many pieces of a sub-weapon the player has.
class TankSubWeaponAmount : public Logic::Global::Data::Component {
 public:
  TankSubWeaponAmount(const std::string& prefix, int subWeaponUid) : Component(prefix, std::to_string(subWeaponUid)) {
    uid = subWeaponUid;
    Load();
  }

  bool IsBought() const { return HasData() && state >= 0; }
  int Amount() const { return state; }
  void SetAmount(int amount) { ChangeState(amount); }
};

// A sub-weapon in the garage. It is owned by the piece, and pieces are lost in battle.
class TankSubWeapon : public GarageItem {
 public:
  TankSubWeapon(const std::string& prefix, int subWeaponUid, int maxUpgrade)
      : GarageItem(prefix, subWeaponUid, "", maxUpgrade), amountComponent(prefix + "Amount", subWeaponUid) {}

  void SetUpgrade(int upgrade) override {
    if (!HasData()) amountComponent.SetAmount(1);
    GarageItem::SetUpgrade(upgrade);
  }
  void Reset() {
    ResetData();
    amountComponent.SetAmount(0);
  }
  TankSubWeaponAmount& AmountComponent() { return amountComponent; }
  auto ShopActions() { return Logic::Global::GameMode::TankMode::Data::TankSubWeaponActions(*this); }

 private:
  TankSubWeaponAmount amountComponent;
};
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
