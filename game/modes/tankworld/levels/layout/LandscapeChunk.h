#pragma once
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "runtime/math/Vector.h"

class SceneObject;
namespace QuickTerrain2D {
class Block;
}

struct LandscapeChunkData {
  int Index = 0;
  int StartBlockId = 0, EndBlockId = 0;  // the end is not among its blocks
  std::vector<EnemySettings> EnemiesSettings;

  void AddEnemy(const EnemySettings& enemy) { EnemiesSettings.push_back(enemy); }
};

// A stretch of a level that is being laid out: a few blocks, their enemies, and the trigger that wakes those.
class LandscapeChunk {
 public:
  LandscapeChunkData Data;
  Ref<SceneObject> TriggerTolaunchEnemiesSpawn;

  LandscapeChunk(int index, int startBlockId, int endBlockId, bool isLastChunk);
  virtual ~LandscapeChunk() = default;

  void AddEnemy(const EnemySettings& enemy) { Data.AddEnemy(enemy); }
  virtual void OnBlockGenerated(QuickTerrain2D::Block& block, int indexInChunk);

 protected:
  static Ref<SceneObject> MakeTrigger(QuickTerrain2D::Block& block, const std::string& name, float intoBlock = 0);

 private:
  int indexBlockWithTrigger;
};

// The boss's arena.
class LandscapeBossChunk : public LandscapeChunk {
 public:
  Ref<SceneObject> TriggerToEnableBoss, TriggerToStopAutoMoving;

  LandscapeBossChunk(int index, int startBlockId, int endBlockId)
      : LandscapeChunk(index, startBlockId, endBlockId, false) {}

  void OnBlockGenerated(QuickTerrain2D::Block& block, int indexInChunk) override;
};
