#pragma once
#include <cmath>
#include <memory>
#include <vector>

#include "game/modes/tankworld/levels/ITankModeRuntimeLevelInitializer.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class IEndlessModeStageGenerator;
class TankModeEndlessLevelData;
struct EnemySettings;
namespace QuickTerrain2D {
class QuickTerrain;
}

// Builds each stage of one endless run from a fresh plan: its ground, chunk by chunk, and where its enemies wait.
class TankModeEndlessLevelInitializer : public ITankModeRuntimeLevelInitializer {
 public:
  static constexpr int ChunkSize = 2;    // blocks
  static constexpr int FinishShift = 1;  // blocks from a chunk's first one to its trigger

  // A stretch of the road.
  struct Size {
    Vector3 From, To;
    float Length() const { return std::fabs(To.x - From.x); }
    bool Contains(Vector3 position) const { return From.x <= position.x && position.x <= To.x; }
  };

  explicit TankModeEndlessLevelInitializer(std::shared_ptr<IEndlessModeStageGenerator> stageGenerator);

  static int Wave() { return wave; }  // the present stage, from 1

  void Initialize(TankModeRuntimeLevel& levelObj) override;
  void Dispose() override;

  // So many places, from left to right, spread evenly over stretches that are given in that order.
  static std::vector<Vector3> SpreadPoints(const std::vector<Size>& sizes, int count);

 private:
  class IChunk;
  class Chunk;
  class BossChunk;
  struct Range;

  void BuildChunks();
  std::vector<std::shared_ptr<IChunk>> MiddleChunks();
  void SpawnLandscape(QuickTerrain2D::QuickTerrain& terrain);
  void SpawnEnemies(QuickTerrain2D::QuickTerrain& terrain);
  void SpawnEnemy(const EnemySettings& enemy, float x);

  static inline int wave = 0;
  Ref<TankModeRuntimeLevel> runtimeLevelObject;
  Ref<TankModeEndlessLevelData> levelData;
  int spawnedEnemiesCount = 0;
  std::shared_ptr<IEndlessModeStageGenerator> stageGenerator;
  std::vector<std::shared_ptr<IChunk>> chunks;
};
