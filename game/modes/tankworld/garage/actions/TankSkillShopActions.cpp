/*
 * Buys charges of a skill, raises it, and puts it into the tank model's skill slots or takes it
 * out.
 */
#include "game/modes/tankworld/garage/actions/TankSkillShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace GameModes::TankMode::Scripts::Player {
using Logic::Global::GameMode::TankMode::TankModeManager;

void TankSkillShopActions::BuyCount(int count) {
  // A count of zero or less is dropped, so it can't reach the amount.
  if (count > 0) skill.Buy(count);
}

bool TankSkillShopActions::Upgrade() { return skill.RaiseUpgradeTo(skill.Upgrade() + 1); }

bool TankSkillShopActions::Equip() {
  auto* emptySlot = TankModeManager::TankModel().SkillSlotWith(NoItem);
  // A skill takes one slot at most: equipping it again gives false even when another slot is free.
  if (!emptySlot || TankModeManager::TankModel().SkillSlotWith(skill.Uid())) return false;
  emptySlot->SetState(skill.Uid());
  return true;
}

void TankSkillShopActions::ClearEquip(int slotIndex) {
  TankModeManager::TankModel().SelectedSkills().at(slotIndex).SetState(std::nullopt);
}
}  // namespace GameModes::TankMode::Scripts::Player
