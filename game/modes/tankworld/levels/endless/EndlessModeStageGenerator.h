/*
 * Keeps the settings and the player's level for a whole run, along with the count of repeated
 * noises. The noise that this count belongs to lies in the level data, so one generator has to be
 * given the same level data from stage to stage.
 */
#pragma once
#include <vector>

#include "game/modes/tankworld/levels/endless/IEndlessModeStageGenerator.h"
#include "runtime/object/Ref.h"

class TankModeEndlessModel;
class WeaponData;
struct EnemySettings;
namespace QuickTerrain2D {
class CustomBlock;
}

// Plans the stages of one endless run: who comes, on what ground, and between which bridges.
class EndlessModeStageGenerator : public IEndlessModeStageGenerator {
 public:
  EndlessModeStageGenerator(int lastOpenedLevel, Ref<TankModeEndlessModel> endlessModeModel)
      : settings(endlessModeModel), lastOpenedLevel(lastOpenedLevel) {}

  void GenerateStage(int wave, TankModeEndlessLevelData& levelData, int destroyedEnemiesCount,
                     Vector3 offsetFromTerrainSpawnPoint) override;

 private:
  using Block = Ref<QuickTerrain2D::CustomBlock>;

  // The settings are asked for the level after the last opened one: 4 gives 5.
  int PlayerLevel() const { return lastOpenedLevel + 1; }
  void PlanBoss(int wave, TankModeEndlessLevelData& plan) const;
  void PlanEnemies(TankModeEndlessLevelData& plan, int firstNumber) const;
  Ref<WeaponData> PickEnemy(const std::vector<EnemySettings>& before, int enemyNumber) const;
  void PlanBlocks(TankModeEndlessLevelData& plan, float startHeight) const;
  std::vector<Block> CorrectionFor(float target) const;
  // Not const like the other planners, since it updates the count of repeats.
  void PlanNoise(TankModeEndlessLevelData& plan);
  Block BridgeBefore(int wave) const;

  Ref<TankModeEndlessModel> settings;
  int lastOpenedLevel;
  int sameNoiseCounter = 0;
};
