#include "game/modes/tankworld/garage/actions/TankSkillShopActions.h"

#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace GameModes::TankMode::Scripts::Player {

void TankSkillShopActions::BuyCount(int count) {
  if (count > 0) skill.Buy(count);
}

bool TankSkillShopActions::Equip() {
  auto& garage = Logic::Global::GameMode::TankMode::TankModeManager::TankModel();
  auto* slot = garage.SkillSlotWith(NoItem);
  if (!slot || garage.SkillSlotWith(skill.Uid())) return false;
  slot->SetState(skill.Uid());
  return true;
}

}  // namespace GameModes::TankMode::Scripts::Player
