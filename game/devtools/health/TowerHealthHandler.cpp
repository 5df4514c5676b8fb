#include "game/devtools/health/TowerHealthHandler.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

namespace DebugMode {

void TowerHealthHandler::UpdateDebug() {
  if (!playerTower) Acquire();
  labels.Show(playerTower ? Read(*playerTower) : std::vector<HealthLabels::Reading>());
}

void TowerHealthHandler::Acquire() { playerTower = Player() ? Player()->GetTower() : nullptr; }

std::vector<HealthLabels::Reading> TowerHealthHandler::Read(Logic::Towers::Tower& tower) const {
  std::vector<HealthLabels::Reading> blocks;
  for (const auto& block : tower.GetAllBelow<Logic::Towers::TowerPart>()) blocks.push_back({block, block->GetHealth()});
  return blocks;
}

std::vector<HealthLabels::Reading> TowerWeaponHealthHandler::Read(Logic::Towers::Tower& tower) const {
  std::vector<HealthLabels::Reading> parts;
  for (const auto& part : tower.GetAllBelow<Logic::Towers::TowerWeaponPart>())
    if (part->IsHasHealth()) parts.push_back({part, part->CurrentHealth()});
  return parts;
}

}  // namespace DebugMode
