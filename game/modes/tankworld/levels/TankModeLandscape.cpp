/*
 * Draws the random parts of a level's ground by weight and keeps the chunks that the ground is cut
 * into. Initialize empties the chunk list and subscribes to the terrain, so chunks have to be
 * added after it and before their blocks are generated. Each generated block is then passed to the
 * chunk whose range holds it, until Finalized ends the subscription.
 */
#include "game/modes/tankworld/levels/TankModeLandscape.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/modes/tankworld/levels/layout/LandscapeChunk.h"
#include "game/modes/tankworld/levels/layout/TankModeAdditionalMechanicsSpawner.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"

namespace {
template <class Row>
const Row& DrawRow(const std::vector<Row>& rows) {
  // The weights keep the order of the rows, so the drawn index fits both lists.
  std::vector<int> weights;
  for (const Row& row : rows) weights.push_back(row.probability);
  return rows.at(Helper::GetRandomWeightedIndex(weights));
}
}  // namespace

void TankModeLandscape::Initialize(Ref<QuickTerrain2D::QuickTerrain> newTerrain) {
  chunks.clear();
  terrain = newTerrain;
  terrain->on_generation_over.Add(this, &TankModeLandscape::OnBlockGenerated);
  additionalMechanicsSpawner = std::make_shared<TankModeAdditionalMechanicsSpawner>(additionalMechanics);
}

void TankModeLandscape::Finalized() {
  if (terrain) terrain->on_generation_over.Remove(this, &TankModeLandscape::OnBlockGenerated);
}

Ref<QuickTerrain2D::NoiseList> TankModeLandscape::GetRandomNoise() const { return DrawRow(noises).noise; }

Ref<QuickTerrain2D::CustomBlock> TankModeLandscape::GetRandomAdditionalCustomBlock() const {
  // Rows without weight are dropped first; a table with nothing but zeros then gives no block
  // instead of a draw without weights.
  auto rows = Where(additionalBlocks, [](const CustomBlockProbabilities& row) { return row.probability > 0; });
  return rows.empty() ? nullptr : DrawRow(rows).customBlock;
}

void TankModeLandscape::AddChunk(int index, int startBlock, int endBlock, bool isLastChunk) {
  chunks.push_back(std::make_shared<LandscapeChunk>(index, startBlock, endBlock, isLastChunk));
}

void TankModeLandscape::AddBossChunk(int index, int startBlock, int endBlock) {
  chunks.push_back(std::make_shared<LandscapeBossChunk>(index, startBlock, endBlock));
}

std::vector<LandscapeChunk*> TankModeLandscape::OrdinaryChunks() const {
  std::vector<LandscapeChunk*> ordinary;
  // A boss chunk is a LandscapeChunk in the same list, so the type is what tells them apart.
  for (const auto& chunk : chunks)
    if (!dynamic_cast<LandscapeBossChunk*>(chunk.get())) ordinary.push_back(chunk.get());
  return ordinary;
}

LandscapeBossChunk* TankModeLandscape::BossChunk() const {
  for (const auto& chunk : chunks)
    if (auto* arena = dynamic_cast<LandscapeBossChunk*>(chunk.get())) return arena;
  return nullptr;
}

// Gives the right end of the chunk, at height 0 and not at the ground: blocks 4 wide and an end
// block of 10 give x = 40. An unknown id gives minus infinity, so callers have to expect it.
Vector2 TankModeLandscape::GetChunkApproximatePosition(int chunkId) const {
  for (const auto& chunk : chunks)
    if (chunk->Data.Index == chunkId) return {static_cast<float>(terrain->block_size * chunk->Data.EndBlockId), 0};
  return {-INFINITY, -INFINITY};
}

void TankModeLandscape::OnBlockGenerated(Ref<QuickTerrain2D::Block> block) {
  // The end block is excluded: a chunk from 5 to 10 gets block 7 as its number 2, and block 10
  // falls to a chunk that starts there. A block outside every range is ignored.
  for (const auto& chunk : chunks)
    if (chunk->Data.StartBlockId <= block->index && block->index < chunk->Data.EndBlockId)
      return chunk->OnBlockGenerated(*block, block->index - chunk->Data.StartBlockId);
}
