/*
 * Builds the table by name on the first call and keeps it, so later changes to settings do not
 * reach it.
 */
#include "game/modes/tank/enemies/TankModeAllWeaponsSettingsModel.h"

const std::map<std::string, WeaponSettings>& TankModeAllWeaponsSettingsModel::Settings() {
  if (!cachedSettings) {
    cachedSettings.emplace();
    for (const WeaponSettings& entry : settings) (*cachedSettings)[entry.weaponName] = entry;
  }
  return *cachedSettings;
}
