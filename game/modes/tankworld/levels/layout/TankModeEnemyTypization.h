#pragma once
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "game/modes/tankworld/models/leveldata/TankModeEnemyList.h"
#include "runtime/content/Asset.h"

class EnemyWeaponController;
class TankModeLevelData;

// The controller on an enemy's template, able to tell whether it drives or flies. None without a template.
Ref<EnemyWeaponController> ControllerTemplateOf(const WeaponData& enemy);

// The catalogue of enemies that the tank's levels draw from.
class TankModeEnemyTypization : public Asset {
 public:
  float maxDiffBtwAppearAndCurrentLevel = 0.05f;  // a unit retires when its first level is less than this share
  std::vector<TankModeEnemyList> enemyLists;
  FIELDS(TankModeEnemyTypization, Asset, maxDiffBtwAppearAndCurrentLevel, enemyLists)

  // Each unit that fits the level, once for each upgrade that it may have there. Levels count from 1.
  std::vector<EnemySettings> RequestEnemies(EndlessModeEnemyType targetType, int levelId,
                                            const TankModeLevelData& data) const;
  void RequestOtherEnemies(EndlessModeEnemyType targetType, int levelId, std::vector<EnemySettings>& candidates,
                           const TankModeLevelData& data) const;
  const TankModeEnemyList* GetList(EndlessModeEnemyType targetType) const;
};
