/*
 * Derives what a level record doesn't hold itself: its laid out template, its number of regions
 * and the boss's table of weapons, which is settled as soon as the record is loaded.
 */
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"

#include "game/core/util/Logger.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tank/enemies/TankModeAllWeaponsSettingsModel.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "runtime/content/Content.h"
#include "runtime/object/Search.h"

Ref<TankModeRuntimeLevel> TankModeLevelData::ManualLevelTemplate() const {
  Ref<SceneObject> level = manualLevelTemplate.LoadFromResources();
  return level ? level->Get<TankModeRuntimeLevel>() : nullptr;
}

int TankModeLevelData::AmountRegions() const {
  // Whole regions only: 20 enemies at 3 per region give 6, and the 2 left over open no seventh.
  if (complexity && complexity->amountEnemiesPerRegion > 0) return amountEnemies / complexity->amountEnemiesPerRegion;
  Dev::Logger::LogError("The level " + Name() + " has no number of enemies per region");
  return 0;
}

void TankModeLevelData::ValidateBossSettings() {
  if (!bossEnemy) return;
  auto fitsBoss = [this](Ref<TankModeAllWeaponsSettingsModel> table) {
    return table && table->unitForWeaponTuning && table->unitForWeaponTuning->object.Name() == bossEnemy->prefabPath;
  };
  // A table that already fits spares loading the whole folder.
  if (fitsBoss(bossWeaponSettings)) return;
  auto tables = Content::LoadAll<TankModeAllWeaponsSettingsModel>("Model/BossSettings");
  auto found = std::ranges::find_if(tables, fitsBoss);
  // A table of another boss is dropped even when no better one is found.
  bossWeaponSettings = found == tables.end() ? nullptr : *found;
}
