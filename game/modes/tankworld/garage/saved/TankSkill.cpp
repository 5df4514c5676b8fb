/*
 * Adds, spends and resets a skill's charges: TankSkill asks its TankSkillCount to take one, and
 * when that was the last, it also empties the tank's slot for the skill.
 */
#include "game/modes/tankworld/garage/saved/TankSkill.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
TankSkillCount::TankSkillCount(const std::string& prefix, int skillUid)
    : Component(prefix, std::to_string(skillUid) + "_Count") {
  uid = skillUid;
  Load();
}

void TankSkillCount::Buy(int count) { SetCount(SumWithoutOverflow(Count(), count)); }

bool TankSkillCount::TryUse() {
  if (Count() <= 0) return false;
  SetCount(Count() - 1);
  return true;
}

bool TankSkill::TryUse() {
  if (!count.TryUse()) return false;
  if (Count() > 0) return true;
  // The charge is already spent here: a count of 1 is now 0, so the use still succeeds whether or
  // not a slot is found.
  if (auto* slot = Logic::Global::GameMode::TankMode::TankModeManager::TankModel().SkillSlotWith(uid))
    slot->SetState(std::nullopt);
  return true;
}

void TankSkill::Reset() {
  ResetData();
  count.ResetData();
}
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
