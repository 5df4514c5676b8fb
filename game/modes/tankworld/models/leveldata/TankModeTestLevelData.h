/*
 * A level record whose enemies, noise and blocks are set by hand while the game runs. AddEnemy
 * stores the upgrade from 0, so 1 becomes 0, and the enemies stay in the order they were added.
 */
#pragma once
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"

// A level that a tester puts together in the game.
class TankModeTestLevelData : public TankModeLevelData {
 public:
  std::vector<EnemySettings> enemiesList;
  Ref<QuickTerrain2D::NoiseList> customNoise;
  Ref<QuickTerrain2D::CustomBlock> customBlock;
  int amountCustomBlocks = 0;
  bool bombOnIslandsEnabled = false;
  FIELDS(TankModeTestLevelData, TankModeLevelData, enemiesList, customNoise, customBlock, amountCustomBlocks,
         bombOnIslandsEnabled)

  // The upgrade counts from 1.
  void AddEnemy(Ref<WeaponData> enemy, int upgrade) { enemiesList.push_back({enemy, upgrade - 1, 1}); }
  // Noise, blocks and complexity stay as they were.
  void Clear() { enemiesList.clear(); }
  void SetComplexity(Ref<TankModeLevelComplexity> value) { complexity = value; }
};
