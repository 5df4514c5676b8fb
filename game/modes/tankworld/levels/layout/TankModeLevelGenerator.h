#pragma once
#include <memory>

#include "runtime/object/Component.h"

class TankModeEnemiesGenerator;
class TankModeLevelData;
namespace QuickTerrain2D {
class CustomBlock;
class NoiseList;
class QuickTerrain;
}  // namespace QuickTerrain2D

// Lays a level out on the template that it stands on. It runs in tools/levels, never in play.
class TankModeLevelGenerator : public Component {
 public:
  Ref<TankModeLevelData> Data;
  int amountPreviewBlocks = 40;  // grows to hold a longer level
  int BossZoneFirstBlockId = 0;
  FIELDS(TankModeLevelGenerator, Component, Data, amountPreviewBlocks, BossZoneFirstBlockId)

  void GenerateLandscape();
  void GenerateEnemies();  // for the number in the name of its data
  void GenerateEnemies(int levelId);
  void UpdatePreview();

  // Steps of GenerateLandscape
  void GenerateAdditionalMechanics();
  void FixSpawnTriggers();
  static void ClearTriggersContainer(Ref<Transform> container);
  void CatchBossChunkTriggers();

 private:
  QuickTerrain2D::QuickTerrain& Terrain() const;
  void InsertBlock(Ref<QuickTerrain2D::CustomBlock> block, int index);
  void ChangeNoise(Ref<QuickTerrain2D::NoiseList> noise, int start, int end);

  // Each gives the block at which what it has added ends.
  int AddRegions();
  int AddBossZone(int end);

  void AddExtraBlocks(int end);
  bool IsBossBlock(int index) const;
  void ListSpawnTriggers();
  void MarkRespawnPoints(int finishBlock);
  void MarkEnd();
  Transform& Child(const std::string& name);  // made when it is missing

  std::shared_ptr<TankModeEnemiesGenerator> enemiesGenerator;
};

// For a tool that edits the landscape of a level.
struct TankModeLevelLandscapeEditor {
  Ref<TankModeLevelGenerator> levelGenerator;
  RECORD(levelGenerator)
};

// Marks a level that a tool is to check.
class TankModeLevelValidator : public Component {
  FIELDS(TankModeLevelValidator, Component)
};
