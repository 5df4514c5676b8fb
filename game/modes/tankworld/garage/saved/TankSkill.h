#pragma once
#include "game/modes/tankworld/garage/actions/TankSkillShopActions.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
// How many charges of a skill the player has.
class TankSkillCount : public Logic::Global::Data::Component {
 public:
  TankSkillCount(const std::string& prefix, int skillUid);

  int Count() const { return HasData() ? state : 0; }
  void SetCount(int count) { ChangeState(count); }
  void Buy(int count);
  bool TryUse();
};

// A skill in the garage: its upgrade and its charges.
class TankSkill : public GarageItem {
 public:
  TankSkill(const std::string& prefix, int skillUid, int maxUpgrade)
      : GarageItem(prefix, skillUid, "_Upgrade", maxUpgrade), count(prefix, skillUid) {}

  int Count() const { return count.Count(); }
  void SetCount(int value) { count.SetCount(value); }
  void Buy(int more) { count.Buy(more); }
  bool TryUse();  // with its last charge it leaves its slot
  void Reset();
  TankSkillShopActions ShopActions() { return TankSkillShopActions(*this); }

 private:
  TankSkillCount count;
};
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
