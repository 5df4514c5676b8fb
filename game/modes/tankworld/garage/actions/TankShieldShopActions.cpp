/*
 * Buys, raises and selects a shield. The tank model holds a single selected shield, so a new one
 * replaces the one before. A raise also sends the preview event, while Equip leaves that to a
 * separate call of Preview().
 */
#include "game/modes/tankworld/garage/actions/TankShieldShopActions.h"

#include "game/core/events/GameEventType.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/actions/GarageNews.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode::Data {
void TankShieldShopActions::Buy() {
  shield.SetUpgrade(0);
  GarageNews::Recheck(AchievementType::TM_UpdateAllShields);
}

bool TankShieldShopActions::Upgrade() { return UpgradeTo(shield.Upgrade() + 1); }

bool TankShieldShopActions::UpgradeTo(int itemUpgrade) {
  if (!shield.RaiseUpgradeTo(itemUpgrade)) return false;
  GarageNews::Recheck(AchievementType::TM_UpdateAllShields);
  Preview();
  return true;
}

bool TankShieldShopActions::Equip() {
  if (TankModeManager::TankModel().SelectedShieldUid() == shield.Uid()) return false;
  TankModeManager::TankModel().SetSelectedShieldUid(shield.Uid());
  return true;
}

// Empties the one selection there is, whichever shield holds it.
void TankShieldShopActions::ClearEquip() { TankModeManager::TankModel().SetSelectedShieldUid(std::nullopt); }

void TankShieldShopActions::Preview() {
  // Carries the uid alone, without the upgrade that GarageNews::Announce would add.
  EventManager::TriggerEvent(GameEventType::ON_TANK_SHIELD_SELECTION_CHANGED, {{"shieldUid", shield.Uid()}});
}
}  // namespace Logic::Global::GameMode::TankMode::Data
