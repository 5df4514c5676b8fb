/*
 * Lets the pieces of an endless stage claim blocks of the terrain and then furnish them.
 * PrepareLandscape has to come first: it stores the index that a Chunk later looks up, and returns
 * the index for the next piece. Placing and measuring a Chunk need its blocks to exist, or the
 * lookup throws.
 */
#include "game/modes/tankworld/levels/endless/StageChunks.h"

#include "game/core/util/helper/Helper.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/endless/AdditionalSpawnPlace.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/actions/Actions.h"

using QuickTerrain2D::QuickTerrain;

namespace {

QuickTerrain2D::Block& TerrainBlockAt(const QuickTerrain& terrain, int index) {
  for (const auto& block : terrain.AllBlocks())
    if (block->index == index) return *block;
  throw std::out_of_range("The terrain has no block " + std::to_string(index));
}

}  // namespace

int TankModeEndlessLevelInitializer::Chunk::PrepareLandscape(QuickTerrain& terrain, int index) {
  blockindex = index;
  // Without a block of its own, the chunk queues nothing and uses the ground already there.
  if (block) terrain.AddSingleAction(std::make_shared<QuickTerrain2D::InsertBlockAction>(block), index, 1);
  return index + (kind.addSpacing ? ChunkSize : 1);
}

void TankModeEndlessLevelInitializer::Chunk::PlaceObjects(QuickTerrain& terrain, TankModeRuntimeLevel&) {
  QuickTerrain2D::Block& ground = TerrainBlockAt(terrain, blockindex);
  if (kind.blockInitializer) kind.blockInitializer(ground);
  // The flag drops at the first call whatever follows, so a repeated call runs the initializer
  // again but adds no second set of stickmen.
  if (!std::exchange(canSpawnStickmans, false) || !block || kind.availableStickmans.empty()) return;
  for (const Ref<AdditionalSpawnPlace>& place : ground.GetAllBelow<AdditionalSpawnPlace>()) {
    EnemySpawnPoint::AddTo(place->object, Helper::GetRandom(kind.availableStickmans));
    owner.spawnedEnemiesCount++;
  }
}

auto TankModeEndlessLevelInitializer::Chunk::CalculateSizes(QuickTerrain& terrain) const -> Size {
  // A chunk at 10 that keeps enemies off its own block offers ground from block 11. The far edge
  // is where block 10 + ChunkSize begins, so that block must exist too.
  int first = kind.canSpawnEnemyOnCustomBlock ? blockindex : blockindex + 1;
  return {TerrainBlockAt(terrain, first).transform.Position(),
          TerrainBlockAt(terrain, blockindex + ChunkSize).transform.Position()};
}

void TankModeEndlessLevelInitializer::BossChunk::PlaceObjects(QuickTerrain& terrain, TankModeRuntimeLevel& level) {
  // The first call uses up the only try, whether or not the terrain has a marker.
  if (std::exchange(bossSpawned, true)) return;
  if (auto marker = terrain.GetBelow<Logic::Global::GameMode::BossSpawnPoint>())
    level.CreateBossPoints(marker->bossAutoStopPoint->Position(), marker->bossGeneratePoint->Position());
}

auto TankModeEndlessLevelInitializer::BossChunk::CalculateSizes(QuickTerrain&) const -> Size {
  // CanSpawnEnemy is false here, so a caller that asks it first never needs the size.
  throw std::logic_error("A boss chunk has no size");
}
