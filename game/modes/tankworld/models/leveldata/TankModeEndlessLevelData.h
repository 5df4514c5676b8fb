#pragma once
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"

// One endless stage. It is written anew before each.
class TankModeEndlessLevelData : public TankModeLevelData {
 public:
  std::vector<EnemySettings> enemiesList;         // in the order in which they come
  std::vector<EnemySettings> availableStickmans;  // who may stand on constructions
  Ref<QuickTerrain2D::NoiseList> customNoise;
  std::vector<Ref<QuickTerrain2D::CustomBlock>> customBlocks, barricades, conssstructions;
  std::vector<Ref<QuickTerrain2D::CustomBlock>>
      heightCorrectionBlocks;  // bring the ground back to the height it began at
  Ref<QuickTerrain2D::CustomBlock> stageFinish, spawnPlace;
  FIELDS(TankModeEndlessLevelData, TankModeLevelData, enemiesList, availableStickmans, customNoise, customBlocks,
         barricades, conssstructions, heightCorrectionBlocks, stageFinish, spawnPlace)

  std::vector<Ref<QuickTerrain2D::CustomBlock>>& Constructions() { return conssstructions; }
  // The upgrade counts from 1.
  void AddEnemy(Ref<WeaponData> enemy, int upgrade) { enemiesList.push_back({enemy, std::max(upgrade - 1, 0), 1}); }
};
