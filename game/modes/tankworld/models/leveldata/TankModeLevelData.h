#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/modes/tankworld/levels/TankModeLandscape.h"
#include "game/modes/tankworld/models/framework/IGameModeLevel.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelComplexity.h"

class LevelRewardData;
class TankModeAllWeaponsSettingsModel;
class TankModeBossSettingsModel;
class TankModeEnemyTypization;
class TankModeRuntimeLevel;

FLAGS(TankModeUnitGroups, None = 0, Island = 1, Ground = 2, Flying = 4)

// One level of the tank: what it is laid out from, and the template that came of it.
class TankModeLevelData : public Asset, public Logic::Global::GameMode::IGameModeLevel {
 public:
  ResourcesPath<SceneObject> manualLevelTemplate;  // it names this record in turn
  Ref<TankModeEnemyTypization> enemiesTypization;
  TankModeUnitGroups unitGroups = TankModeUnitGroups::None;
  int amountEnemies = 0;
  int percentKilledEnemiesForGetStar = 75;
  float thirdStarLevelDuration = 60;
  Ref<TankModeLevelComplexity> complexity;
  TankModeLandscape landscape;
  Ref<WeaponData> bossEnemy;
  Ref<TankModeBossSettingsModel> bossSettings;
  Ref<TankModeAllWeaponsSettingsModel> bossWeaponSettings;  // found by the boss when it is left out
  int trapBombOnIslandEnemiesChance = 50;                   // percent
  Ref<LevelRewardData> levelReward;
  FIELDS(TankModeLevelData, Asset, manualLevelTemplate, enemiesTypization, unitGroups, amountEnemies,
         percentKilledEnemiesForGetStar, thirdStarLevelDuration, complexity, landscape, bossEnemy, bossSettings,
         bossWeaponSettings, trapBombOnIslandEnemiesChance, levelReward)

  void OnLoaded() override { ValidateBossSettings(); }

  int AmountStarsForWin() const override { return 3; }
  Ref<TankModeRuntimeLevel> ManualLevelTemplate() const;  // none before it is laid out
  int AmountRegions() const;
  // Sees to it that the table of weapons is the boss's own, or none.
  void ValidateBossSettings();
};
