/*
 * Builds a level in the scene: it queues actions that put noise and special blocks at block
 * indexes, lets the terrain carry them out, and then sets triggers, respawn points and bounds on
 * the result. From left to right come the spawn block, the regions, a boss zone if there is one,
 * and the finish; AddRegions and AddBossZone return the index that the next part counts from.
 * Whatever reads built blocks has to come after ForceGeneration. Enemies are a separate step that
 * needs the finished landscape.
 */
#include "game/modes/tankworld/levels/layout/TankModeLevelGenerator.h"

#include <sstream>

#include "game/core/extensions/TransformExtensions.h"
#include "game/core/util/Logger.h"
#include "game/modes/endless/TankModeBossSettingsModel.h"
#include "game/modes/tank/level/LevelMarkers.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/layout/LandscapeChunk.h"
#include "game/modes/tankworld/levels/layout/TankModeAdditionalMechanicsSpawner.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/actions/Actions.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"

using Logic::Global::GameMode::PlayerRespawnPoint;
using Logic::Global::GameMode::PlayerSpawnPoint;

namespace {
bool TossCoin() { return Random::Shared().Range(0, 100) < 50; }
}  // namespace

void TankModeLevelGenerator::GenerateLandscape() {
  QuickTerrain2D::QuickTerrain& terrain = Terrain();
  terrain.master_seed = {Random::Shared().Range(INT_MIN, INT_MAX), QuickTerrain2D::Seed::Type::constant};
  terrain.actions.clear();
  terrain.ImidiateClear();
  Data->landscape.Initialize(terrain);

  InsertBlock(Data->landscape.spawnBlock, 0);
  int end = AddRegions();
  // Here the end is still that of the regions, so no extra block lands in the boss zone. The traps
  // wait until that zone is added, because IsBossBlock depends on its position.
  AddExtraBlocks(end);
  if (Data->bossEnemy && Data->bossSettings) end = AddBossZone(end);
  GenerateAdditionalMechanics();
  int finish = end + 1;
  InsertBlock(Content::LoadTemplate("Landscapes/CustomBlocks/Finish")->Get<QuickTerrain2D::CustomBlock>(), finish);

  // Indexes count from 0, so a finish at 32 needs 33 blocks. The preview amount is raised when it
  // is too small, but not lowered.
  terrain.blocks_total = amountPreviewBlocks = std::max(amountPreviewBlocks, finish + 1);
  terrain.ForceGeneration();
  // Must come before ListSpawnTriggers, which reads the EnemySpawnTrigger that is added here.
  FixSpawnTriggers();
  CatchBossChunkTriggers();

  Get<TankModeRuntimeLevel>()->OnLevelGenerated(Data);
  ListSpawnTriggers();
  MarkRespawnPoints(finish);
  MarkEnd();
}

void TankModeLevelGenerator::GenerateEnemies() {
  std::string word;
  // A name such as "Level 12" gives 12. Without a number as the second word, nothing is generated.
  if (int levelId = 0; std::istringstream(Data->Name()) >> word >> levelId) GenerateEnemies(levelId);
}

void TankModeLevelGenerator::GenerateEnemies(int levelId) {
  enemiesGenerator = std::make_shared<TankModeEnemiesGenerator>(Data, object);
  enemiesGenerator->Generate(levelId);
}

void TankModeLevelGenerator::UpdatePreview() {
  auto terrain = GetBelow<QuickTerrain2D::QuickTerrain>();
  if (!terrain) return;
  terrain->blocks_total = amountPreviewBlocks;
  terrain->ImidiateClear();
  terrain->ForceGeneration();
}

QuickTerrain2D::QuickTerrain& TankModeLevelGenerator::Terrain() const {
  return *GetBelow<QuickTerrain2D::QuickTerrain>();
}

void TankModeLevelGenerator::InsertBlock(Ref<QuickTerrain2D::CustomBlock> block, int index) {
  Terrain().AddSingleAction(std::make_shared<QuickTerrain2D::InsertBlockAction>(block), index, 1);
}

void TankModeLevelGenerator::ChangeNoise(Ref<QuickTerrain2D::NoiseList> noise, int start, int end) {
  auto action = std::make_shared<QuickTerrain2D::ChangeNoiseAction>();
  action->noise = noise;
  Terrain().AddRangeAction(action, start, end, 1);
}

int TankModeLevelGenerator::AddRegions() {
  int regions = Data->AmountRegions(), end = 0;
  for (int i = 0; i < regions; i++) {
    // Index 0 is left to the spawn block. With 10 blocks to a chunk, three regions run from 1 to
    // 11, 11 to 21 and 21 to 31, each starting at the end of the one before, and 31 is returned.
    int start = TankModeLandscape::c_ChunkBlockSize * i + 1;
    end = start + TankModeLandscape::c_ChunkBlockSize;
    ChangeNoise(Data->landscape.GetRandomNoise(), start, end);
    Data->landscape.AddChunk(i, start, end, i == regions - 1);
  }
  return end;
}

void TankModeLevelGenerator::AddExtraBlocks(int end) {
  bool previousHasOne = false;
  for (int index = 0; index < end; index++) {
    // After a block that got an extra, the next gets none, so two are not put side by side. A won
    // toss counts even when no block is to be had.
    previousHasOne = TossCoin() && !previousHasOne;
    if (!previousHasOne) continue;
    if (auto block = Data->landscape.GetRandomAdditionalCustomBlock()) InsertBlock(block, index);
  }
}

int TankModeLevelGenerator::AddBossZone(int end) {
  const TankModeBossSettingsModel& arena = *Data->bossSettings;
  InsertBlock(arena.LandscapeBefore(), end + 1);
  // If the regions end at 31, the block before the arena is 32 and the arena starts at 33. With a
  // landscape block of its own the zone ends at 34; made of noise, with 10 blocks to a chunk, it
  // ends at 42.
  BossZoneFirstBlockId = end + 2;
  int zoneEnd = arena.Landscape() ? end + 3 : end + TankModeLandscape::c_ChunkBlockSize + 1;
  if (arena.Landscape())
    InsertBlock(arena.Landscape(), BossZoneFirstBlockId);
  else
    ChangeNoise(arena.LandscapeNoise(), BossZoneFirstBlockId, zoneEnd);
  Data->landscape.AddBossChunk(Data->AmountRegions(), BossZoneFirstBlockId, zoneEnd);
  return zoneEnd;
}

// The zones are spread evenly over the level, after a calm beginning.
void TankModeLevelGenerator::GenerateAdditionalMechanics() {
  TankModeAdditionalMechanicsSpawner& spawner = Data->landscape.AdditionalMechanicsSpawner();
  spawner.Generate();
  if (spawner.AmountZones() == 0) return;

  constexpr int calmBlocks = 4;
  int blocks = static_cast<int>(Data->landscape.Chunks().size()) * TankModeLandscape::c_ChunkBlockSize, need = 0;
  for (const MechanicsZone& zone : spawner.Zones()) need += zone.MaxOffset() - zone.MinOffset();
  // Take 30 blocks and two zones that reach from -2 to 3: need is 10, free is 16 and gap is 8. The
  // first zone has its middle at 6 and covers 4 to 9; the second has it at 19 and covers 17 to 22.
  // Any remainder is handed out by coin toss, one block at a time.
  int free = blocks - calmBlocks - need;
  if (free < 0)
    Dev::Logger::LogError(Format("No need blocks for spawn traps. Need: {0}. Available: {1}", need, free + need));
  int gap = std::max(free / spawner.AmountZones(), 0), spare = std::max(free % spawner.AmountZones(), 0);

  int cursor = calmBlocks;
  for (const MechanicsZone& zone : spawner.Zones()) {
    cursor -= zone.MinOffset();
    for (const TankModeAdditionalMechanicInstance& mechanic : zone.MechanicsToSpawn()) {
      int index = cursor + mechanic.Order;
      // The traps come from left to right, so when one falls beyond the end, the rest of this zone
      // and the zones after it would too.
      if (index >= blocks) return;
      if (!IsBossBlock(index)) InsertBlock(mechanic.MechanicModel->GetBlock(mechanic.Upgrade), index);
    }
    cursor += gap + zone.MaxOffset();
    if (spare > 0 && TossCoin()) {
      cursor++;
      spare--;
    }
    if (cursor >= blocks - 1) return;
  }
}

bool TankModeLevelGenerator::IsBossBlock(int index) const {
  if (!Data->landscape.BossChunk()) return false;
  // For an arena that starts at 33, block 32 is kept free of traps, and so is 33 if the arena is a
  // block of its own. An arena made of noise may get traps.
  return index == BossZoneFirstBlockId - 1 || (index == BossZoneFirstBlockId && Data->bossSettings->Landscape());
}

// The blocks are built anew in play, so what is to be stored must leave them.
void TankModeLevelGenerator::FixSpawnTriggers() {
  // Gathered from the terrain before the container is emptied, so that triggers of an earlier run
  // go and the new ones are moved in.
  auto triggers = Terrain().GetAllBelow<TankModeUnitSpawnTrigger>();
  Transform& container = Child("EnemySpawnTriggers");
  ClearTriggersContainer(container);
  for (const Ref<TankModeUnitSpawnTrigger>& trigger : triggers) {
    if (!trigger->Get<EnemySpawnTrigger>()) trigger->object.Add<EnemySpawnTrigger>();
    trigger->transform.SetParent(container);
  }
}

void TankModeLevelGenerator::ClearTriggersContainer(Ref<Transform> container) {
  if (container) DestroyChildrenAtOnce(*container);
}

void TankModeLevelGenerator::CatchBossChunkTriggers() {
  LandscapeBossChunk* arena = Data->landscape.BossChunk();
  if (!arena) return;
  Ref<TankModeRuntimeLevel> level = Get<TankModeRuntimeLevel>();
  level->BossGeneratePoint = arena->TriggerToEnableBoss;
  level->BossAutoStopPoint = arena->TriggerToStopAutoMoving;
}

void TankModeLevelGenerator::ListSpawnTriggers() {
  std::vector<Ref<EnemySpawnTrigger>> triggers;
  for (LandscapeChunk* chunk : Data->landscape.OrdinaryChunks())
    triggers.push_back(chunk->TriggerTolaunchEnemiesSpawn->Get<EnemySpawnTrigger>());
  Get<TankModeRuntimeLevel>()->SetEnemySpawnTriggers(std::move(triggers));
}

// In the middle of each plain block, where no trap stands. None lies in the arena, or a fresh boss would be too near.
void TankModeLevelGenerator::MarkRespawnPoints(int finishBlock) {
  Transform& container = Child("RespawnPoints");
  DestroyChildrenAtOnce(container);
  int end = Data->landscape.BossChunk() ? BossZoneFirstBlockId : finishBlock;
  std::vector<Ref<PlayerRespawnPoint>> points;
  for (const Ref<QuickTerrain2D::Block>& block : Terrain().AllBlocks()) {
    if (block->custom || block->index >= end) continue;
    SceneObject& point = SceneObject::Create("Respawn " + std::to_string(points.size() + 1), container);
    point.transform.SetPosition(block->transform.ToWorld(block->points[block->points.size() / 2]));
    points.emplace_back(point.Add<PlayerRespawnPoint>());
  }
  Get<TankModeRuntimeLevel>()->SetPlayerRespawnPoints(std::move(points));
}

// The way is measured up to the finish line, and the view ends with the block that this stands on.
void TankModeLevelGenerator::MarkEnd() {
  // The finish block must be built by now, as the flag is looked up in it. A spawn at x = 5 and a
  // flag at 905 give a length of 900.
  Ref<FinishPlace_Flag> line = Terrain().GetBelow<FinishPlace_Flag>();
  float start = GetBelow<PlayerSpawnPoint>()->transform.Position().x;
  Get<TankModeRuntimeLevel>()->SetLevelLength(line->transform.Position().x - start);

  Ref<QuickTerrain2D::Block> last = line->GetAbove<QuickTerrain2D::Block>();
  Transform& bound = Child("RightBound");
  bound.SetPosition(last->transform.ToWorld(last->points.back()));
  // The next run finds the same child again, so the bound is added only the first time.
  if (!bound.Get<CameraBound>()) bound.object.Add<CameraBound>().IsRight = true;
}

Transform& TankModeLevelGenerator::Child(const std::string& name) {
  // A child that is found is reused with all that it holds, so callers that fill it have to clear
  // it first.
  Ref<Transform> found = FindDeepChildB(transform, name);
  return found ? *found : SceneObject::Create(name, transform).transform;
}
