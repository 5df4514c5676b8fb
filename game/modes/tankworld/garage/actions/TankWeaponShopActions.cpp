/*
 * Buys, raises and selects a main weapon. A raise and a new selection both send the weapon's uid
 * and upgrade to the previews, while a purchase only rechecks the achievement.
 */
#include "game/modes/tankworld/garage/actions/TankWeaponShopActions.h"

#include "game/core/events/GameEventType.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/actions/GarageNews.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global::GameMode::TankMode {
void TankWeaponShopActions::Buy() {
  weapon.SetUpgrade(0);
  GarageNews::Recheck(AchievementType::TM_UpdateAllWeapons);
}

bool TankWeaponShopActions::Upgrade() { return UpgradeTo(weapon.Upgrade() + 1); }

bool TankWeaponShopActions::UpgradeTo(int itemUpgrade) {
  // A refused raise must not reach the preview or the recheck.
  if (!weapon.RaiseUpgradeTo(itemUpgrade)) return false;
  Preview();
  GarageNews::Recheck(AchievementType::TM_UpdateAllWeapons);
  return true;
}

bool TankWeaponShopActions::Equip() {
  if (TankModeManager::TankModel().SelectedWeaponUid() == weapon.Uid()) return false;
  // Stored before the preview, so a listener that asks the model for the selected weapon finds the
  // new one.
  TankModeManager::TankModel().SetSelectedWeaponUid(weapon.Uid());
  Preview();
  return true;
}

void TankWeaponShopActions::Preview() { GarageNews::Announce(GameEventType::ON_TANK_WEAPON_SELECTION_CHANGED, weapon); }
}  // namespace Logic::Global::GameMode::TankMode
