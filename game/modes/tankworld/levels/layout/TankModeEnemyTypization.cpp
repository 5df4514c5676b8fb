/*
 * Finds the enemies that may appear on a level, with one candidate for each upgrade. The list of
 * the wanted type is filtered by unit group, landscape, loaded bundles and first level, and then
 * units that are too old for the level are dropped. Templates are read through
 * ControllerTemplateOf, which sees to the weapon before the controller is asked for its group.
 */
#include "game/modes/tankworld/levels/layout/TankModeEnemyTypization.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Search.h"

namespace {
TankModeUnitGroups GroupOf(const EnemyWeaponController& unit) {
  if (unit.CheckGroundWeapon()) return TankModeUnitGroups::Ground;
  return unit.CheckFlyingWeapon() ? TankModeUnitGroups::Flying : TankModeUnitGroups::Island;
}

bool FitsLevel(const TankModeEnemyData& entry, const TankModeLevelData& level) {
  Ref<EnemyWeaponController> unit = ControllerTemplateOf(*entry.enemyData);
  auto fitsGround = [&entry](const NoiseListProbabilities& row) {
    // Each landscape bit of a noise in use must be among the entry's own: 011 fits the noises 001
    // and 010, but not 110. Rows without a chance are passed over.
    return row.probability <= 0 || (entry.landscapeType & row.noise->landscapeType) == row.noise->landscapeType;
  };
  return unit && HasFlag(level.unitGroups, GroupOf(*unit)) && std::ranges::all_of(level.landscape.noises, fitsGround);
}

bool IsAtHand(const WeaponData& enemy) {
  return !enemy.isLoadedInBundle ||
         (AssetBundleManager::instance && AssetBundleManager::instance->IsBundleLoaded(enemy.bundleType));
}
}  // namespace

// No callback has run on a template, so its controller has not looked for its weapon.
Ref<EnemyWeaponController> ControllerTemplateOf(const WeaponData& enemy) {
  Ref<SceneObject> source = enemy.PrefabEnemy();
  Ref<EnemyWeaponController> controller = source ? source->Get<EnemyWeaponController>() : nullptr;
  // Set on the template itself, so later calls find the weapon there and skip the search.
  if (controller && !controller->weapon)
    controller->weapon = controller->GetBelow<Logic::Weapon::WeaponGeneric>(Inactive::Include);
  return controller;
}

std::vector<EnemySettings> TankModeEnemyTypization::RequestEnemies(EndlessModeEnemyType targetType, int levelId,
                                                                   const TankModeLevelData& data) const {
  using enum EndlessModeEnemyType;
  std::vector<EnemySettings> candidates;
  if (targetType == Easy || targetType == Middle || targetType == Hard)
    RequestOtherEnemies(targetType, levelId, candidates, data);
  std::erase_if(candidates, [&](const EnemySettings& enemy) {
    // At level 200 and a share of 0.05, units that first appear below level 10 are dropped; 10 /
    // 200 is not less than the share, so level 10 stays.
    return static_cast<float>(enemy.AppearOnLevel) / static_cast<float>(levelId) < maxDiffBtwAppearAndCurrentLevel;
  });
  return candidates;
}

void TankModeEnemyTypization::RequestOtherEnemies(EndlessModeEnemyType targetType, int levelId,
                                                  std::vector<EnemySettings>& candidates,
                                                  const TankModeLevelData& data) const {
  const TankModeEnemyList* list = GetList(targetType);
  if (!list) return;
  for (const TankModeEnemyData& entry : list->GetAll()) {
    if (!entry.enemyData || !FitsLevel(entry, data) || !IsAtHand(*entry.enemyData)) continue;
    // The index is the upgrade and the value is its first level, where a negative value rules the
    // upgrade out. With {1, 5, -1, 30}, level 12 gives upgrades 0 and 1.
    for (int upgrade = 0; upgrade < std::ssize(entry.appearLevelByUpgrade); upgrade++)
      if (int appears = entry.appearLevelByUpgrade[upgrade]; appears >= 0 && levelId >= appears)
        candidates.push_back({entry.enemyData, upgrade, appears});
  }
}

const TankModeEnemyList* TankModeEnemyTypization::GetList(EndlessModeEnemyType targetType) const {
  // The pointer leads into enemyLists, so it holds only until that vector changes.
  auto found = std::ranges::find(enemyLists, targetType, &TankModeEnemyList::enemyType);
  return found == enemyLists.end() ? nullptr : &*found;
}
