/*
 * Turns the plan of an endless stage into a road of chunks, then into terrain, spawn triggers and
 * enemy spawn points. Initialize has the plan generated, BuildChunks puts the chunks in road
 * order, SpawnLandscape gives them their blocks, and SpawnEnemies spreads the enemies over the
 * ground that is open to them. The steps share the level, its data and the chunk list, so their
 * order matters. The wave number and the count of placed enemies carry over from stage to stage
 * and feed the next plan.
 */
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/util/Logger.h"
#include "game/core/util/RefAs.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/TankModeLevelCameraTrackSplineGenerator.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/endless/IEndlessModeStageGenerator.h"
#include "game/modes/tankworld/levels/endless/StageChunks.h"
#include "game/modes/tankworld/levels/endless/StageEnds.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "game/modes/tankworld/models/leveldata/TankModeEndlessLevelData.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"

namespace {

void InitializeSpawnPoints(QuickTerrain2D::Block& block) {
  for (const Ref<ISpawnPoint>& point : block.GetAllBelow<ISpawnPoint>(Inactive::Include)) point->Initialize({});
}

// Unlike the search for spawn points, this one doesn't ask for inactive objects.
void InitializeFinishPoints(QuickTerrain2D::Block& block) {
  for (const Ref<IFinisPoint>& point : block.GetAllBelow<IFinisPoint>()) point->Initialize({});
}

}  // namespace

// Unbroken ground, and how many enemies it gets.
struct TankModeEndlessLevelInitializer::Range {
  Size size;
  int spawnPoints = 0;

  float Length() const { return size.Length(); }

  // Cuts the stretch into spawnPoints + 1 equal steps and takes the inner marks: from 0 to 12 with
  // 2 points gives 4 and 8. The ends themselves get none.
  void AppendPoints(std::vector<Vector3>& points) const {
    Vector3 step = (size.To - size.From).Normalized() * (Length() / static_cast<float>(spawnPoints + 1));
    for (int k = 1; k <= spawnPoints; k++) points.push_back(size.From + step * static_cast<float>(k));
  }

  // Joins a stretch to the one before it when the gap is under 1e-5, since 1e-10 is the square of
  // the distance. Just neighbours in the list are compared, so the stretches must come in road
  // order.
  static std::vector<Range> Merged(const std::vector<Size>& sizes) {
    std::vector<Range> ranges;
    for (const Size& next : sizes)
      if (!ranges.empty() && (ranges.back().size.To - next.From).SquaredLength() < 1e-10f)
        ranges.back().size.To = next.To;
      else
        ranges.push_back({next});
    return ranges;
  }

  // By length; what is left over goes round, the shortest first.
  static void Deal(std::vector<Range>& ranges, int count) {
    // Lengths 10 and 25 with 5 enemies give a step of 7, so 1 and 3 by whole steps; the one left
    // over goes to the shorter, which makes 2 and 3. Needs a positive count and at least one
    // range, which SpreadPoints checks beforehand.
    float total = 0;
    for (const Range& range : ranges) total += range.Length();
    float step = total / static_cast<float>(count);
    std::vector<Range*> turns;
    for (Range& range : ranges) {
      // With a total length of 0 the step is 0; nothing is divided by it, and the whole count is
      // dealt in turns below.
      range.spawnPoints = step > 0 ? static_cast<int>(range.Length() / step) : 0;
      count -= range.spawnPoints;
      turns.push_back(&range);
    }
    // Sorts pointers, not the ranges, so that the points still come out from left to right
    // afterwards.
    std::ranges::stable_sort(turns, {}, &Range::Length);
    for (int i = 0; i < count; i++) turns[i % turns.size()]->spawnPoints++;
  }
};

TankModeEndlessLevelInitializer::TankModeEndlessLevelInitializer(
    std::shared_ptr<IEndlessModeStageGenerator> stageGenerator)
    : stageGenerator(std::move(stageGenerator)) {
  // The wave is static and shared, so making a new initializer starts the count again; the first
  // Initialize then raises it to 1.
  wave = 0;
}

void TankModeEndlessLevelInitializer::Initialize(TankModeRuntimeLevel& levelObj) {
  runtimeLevelObject = levelObj;
  levelData = RefAs<TankModeEndlessLevelData>(levelObj.LevelData);
  Vector3 offset = levelObj.transform.Position() - TankModeLevelLogic::Instance->Terrain->transform.Position();
  // The plan must be filled before BuildChunks reads it. The enemy count passed here is the sum of
  // those placed in the earlier stages, as nothing here sets it back.
  stageGenerator->GenerateStage(++wave, *levelData, spawnedEnemiesCount, offset);
  BuildChunks();
  SpawnLandscape(*levelObj.Terrain);
  SpawnEnemies(*levelObj.Terrain);
  // Respawn points are gathered after the ground is generated and the chunks have placed their
  // objects, so that those brought along by the new stage are found too.
  levelObj.SetPlayerRespawnPoints(levelObj.GetAllBelow<Logic::Global::GameMode::PlayerRespawnPoint>());
  levelObj.Get<TankModeLevelCameraTrackSplineGenerator>()->RegenerateCameraTrackSpline();
}

void TankModeEndlessLevelInitializer::Dispose() {
  runtimeLevelObject = nullptr;
  levelData = nullptr;
}

void TankModeEndlessLevelInitializer::BuildChunks() {
  // Makes a chunk that is closed to enemies, whatever the given kind says; without a block it is
  // plain road.
  auto blocked = [this](Ref<QuickTerrain2D::CustomBlock> block = nullptr, Chunk::Kind kind = {}) {
    kind.canSpawnEnemy = false;
    return std::shared_ptr<IChunk>(std::make_shared<Chunk>(*this, block, std::move(kind)));
  };
  bool hasBoss = static_cast<bool>(levelData->bossEnemy);
  // The list order is the order along the road: two plain chunks, the spawn place, the boss's
  // chunk or another plain one, the shuffled middle, and the finish. Shuffling is kept to the
  // middle so that start and finish stay at the ends.
  chunks = {blocked(), blocked(),
            blocked(levelData->spawnPlace, {.addSpacing = !hasBoss, .blockInitializer = InitializeSpawnPoints}),
            hasBoss ? std::make_shared<BossChunk>() : blocked()};
  std::ranges::move(MiddleChunks(), std::back_inserter(chunks));
  chunks.push_back(blocked(levelData->stageFinish, {.blockInitializer = InitializeFinishPoints}));
}

auto TankModeEndlessLevelInitializer::MiddleChunks() -> std::vector<std::shared_ptr<IChunk>> {
  constexpr size_t chunksPerRegion = 3;
  TankModeEndlessLevelData& plan = *levelData;
  std::vector<std::shared_ptr<IChunk>> middle;
  auto add = [&](const std::vector<Ref<QuickTerrain2D::CustomBlock>>& blocks, const Chunk::Kind& kind) {
    for (const auto& block : blocks) middle.push_back(std::make_shared<Chunk>(*this, block, kind));
  };
  add(plan.customBlocks, {});
  add(plan.barricades, {.canSpawnEnemyOnCustomBlock = false});
  add(plan.Constructions(), {.canSpawnEnemy = false, .availableStickmans = plan.availableStickmans});
  add(plan.heightCorrectionBlocks, {});

  // A negative setting becomes 0 before it turns into an unsigned size, where it would be huge; 0
  // then means no regions and avoids a division by zero.
  size_t perRegion = std::max(plan.complexity->amountEnemiesPerRegion, 0);
  size_t regions = perRegion ? (plan.enemiesList.size() + perRegion - 1) / perRegion : 0;
  // Rounds the regions up: 7 enemies at 3 per region make 3 regions, so 9 chunks besides the
  // constructions and height corrections. Plain chunks that allow enemies fill what is lacking,
  // while custom blocks and barricades already count towards the number.
  size_t least = plan.Constructions().size() + plan.heightCorrectionBlocks.size() + chunksPerRegion * regions;
  while (middle.size() < least) middle.push_back(std::make_shared<Chunk>(*this, nullptr, Chunk::Kind()));
  Shuffle(middle);
  return middle;
}

void TankModeEndlessLevelInitializer::SpawnLandscape(QuickTerrain2D::QuickTerrain& terrain) {
  constexpr size_t chunksPerTrigger = 4;
  if (levelData->customNoise) terrain.noise_list = levelData->customNoise;
  // Taken once before the loop, so that every copied trigger is measured from the same start. The
  // level must have at least one trigger, or at() throws.
  Vector3 firstTrigger = runtimeLevelObject->EnemySpawnTriggers.at(0)->transform.Position();
  int index = 0;
  for (size_t i = 0; i < chunks.size(); i++) {
    // Each chunk takes the next free block index and returns the one after its own blocks; the
    // last value is the length of the whole terrain.
    index = chunks[i]->PrepareLandscape(terrain, index);
    // Chunks 0, 4, 8 and so on get a trigger. With blocks 5 wide, a chunk that starts at block 8
    // has it 5 * (8 + 1) = 45 past the first.
    if (i % chunksPerTrigger != 0) continue;
    auto way = static_cast<float>(terrain.block_size * (chunks[i]->Blockindex() + FinishShift));
    runtimeLevelObject->CopySpawnTrigger(firstTrigger + Vector3(way, 0));
  }
  // The new length and noise have to be in place before the old ground is cleared and generated
  // anew.
  terrain.blocks_total = index;
  terrain.ImidiateClear();
  terrain.ForceGeneration();
}

void TankModeEndlessLevelInitializer::SpawnEnemies(QuickTerrain2D::QuickTerrain& terrain) {
  std::vector<Size> sizes;
  for (const auto& chunk : chunks)
    if (chunk->CanSpawnEnemy()) sizes.push_back(chunk->CalculateSizes(terrain));
  const std::vector<EnemySettings>& enemies = levelData->enemiesList;
  std::vector<Vector3> points = SpreadPoints(sizes, static_cast<int>(enemies.size()));
  // The points may be missing altogether when no chunk allows enemies, hence the smaller of the
  // two sizes. Enemies take the points in list order, from left to right.
  for (size_t i = 0; i < std::min(points.size(), enemies.size()); i++) SpawnEnemy(enemies[i], points[i].x);
  for (const auto& chunk : chunks) chunk->PlaceObjects(terrain, *runtimeLevelObject);
}

std::vector<Vector3> TankModeEndlessLevelInitializer::SpreadPoints(const std::vector<Size>& sizes, int count) {
  if (count <= 0) return {};
  if (sizes.empty()) {
    Dev::Logger::LogError("An endless stage has no ground for its enemies");
    return {};
  }
  std::vector<Range> ranges = Range::Merged(sizes);
  Range::Deal(ranges, count);
  std::vector<Vector3> points;
  for (const Range& range : ranges) range.AppendPoints(points);
  return points;
}

void TankModeEndlessLevelInitializer::SpawnEnemy(const EnemySettings& enemy, float x) {
  // Both bounds are the same x, so the search is held to that one spot. Without a place there the
  // enemy is left out and not counted.
  std::optional<Vector3> place = TankModeEnemiesGenerator::GetSpawnPosition(runtimeLevelObject->object, enemy, x, x);
  if (!place) return;
  runtimeLevelObject->CreateEnemySpawnPoint(enemy, *place);
  spawnedEnemiesCount++;
}
