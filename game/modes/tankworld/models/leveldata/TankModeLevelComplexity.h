#pragma once
#include "game/modes/tankworld/models/leveldata/Probabilities.h"
#include "game/modes/tankworld/models/leveldata/TankModeGroundUnitSettings.h"

// How hard a level is: how densely its enemies stand, of which kinds they are, how fast and how well they shoot.
class TankModeLevelComplexity : public Asset {
 public:
  int amountEnemiesPerRegion = 3;
  Vector2 minMaxRechargeTimeMultiplier{1, 1};
  std::vector<ShootZoneProbabilities> shootZoneProbabilities{{ZoneType::Red}, {ZoneType::Yellow}, {ZoneType::Green}};
  std::vector<EnemyTypesProbabilities> enemyTypesProbabilities;
  float timeToSpawnNextEnemyInChunk = 0.05f;
  std::vector<TankModeGroundUnitSettingsProbabilities> groundUnitSettings;
  FIELDS(TankModeLevelComplexity, Asset, amountEnemiesPerRegion, minMaxRechargeTimeMultiplier, shootZoneProbabilities,
         enemyTypesProbabilities, timeToSpawnNextEnemyInChunk, groundUnitSettings)
};
