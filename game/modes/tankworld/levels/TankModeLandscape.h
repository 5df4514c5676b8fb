#pragma once
#include <memory>

#include "game/modes/tankworld/models/leveldata/Probabilities.h"
#include "runtime/math/Vector.h"

class Battlefield;
class LandscapeBossChunk;
class LandscapeChunk;
class TankModeAdditionalMechanicsSpawner;
namespace QuickTerrain2D {
class Block;
class QuickTerrain;
}  // namespace QuickTerrain2D

// What the ground of a level is made of and, while the level is laid out, the chunks that it is cut into.
struct TankModeLandscape {
  static constexpr int c_ChunkBlockSize = 5;

  Ref<QuickTerrain2D::CustomBlock> spawnBlock;
  std::vector<NoiseListProbabilities> noises;  // at least one
  std::vector<CustomBlockProbabilities> additionalBlocks;
  TankModeAdditionalMechanicsSettings additionalMechanics;
  Ref<Battlefield> islandsOf;  // the land whose islands hang over it; summer's without one
  RECORD(spawnBlock, noises, additionalBlocks, additionalMechanics, islandsOf)

  void Initialize(Ref<QuickTerrain2D::QuickTerrain> newTerrain);
  void Finalized();

  Ref<QuickTerrain2D::NoiseList> GetRandomNoise() const;
  Ref<QuickTerrain2D::CustomBlock> GetRandomAdditionalCustomBlock() const;  // there may be none
  TankModeAdditionalMechanicsSpawner& AdditionalMechanicsSpawner() const { return *additionalMechanicsSpawner; }

  void AddChunk(int index, int startBlock, int endBlock, bool isLastChunk);
  void AddBossChunk(int index, int startBlock, int endBlock);
  const std::vector<std::shared_ptr<LandscapeChunk>>& Chunks() const { return chunks; }
  std::vector<LandscapeChunk*> OrdinaryChunks() const;
  LandscapeBossChunk* BossChunk() const;  // there may be none
  Vector2 GetChunkApproximatePosition(int chunkId) const;

  void OnBlockGenerated(Ref<QuickTerrain2D::Block> block);

 private:
  std::vector<std::shared_ptr<LandscapeChunk>> chunks;
  Ref<QuickTerrain2D::QuickTerrain> terrain;
  std::shared_ptr<TankModeAdditionalMechanicsSpawner> additionalMechanicsSpawner;
};
