/*
 * Reshapes a freshly copied level in place, from the settings in its test level data. Initialize
 * keeps a fixed order: the boss is settled first, because the ground is laid out differently for
 * one; then the ground is generated, old spawn points are removed and new ones are placed on it.
 * At the end the ground is rebuilt with fewer blocks and the camera track is made anew. Enemy
 * areas and boss points are both measured from the first spawn trigger.
 */
#include "game/modes/tankworld/levels/TankModeRuntimeTestLevelInitializer.h"

#include "game/core/util/RefAs.h"
#include "game/modes/endless/TankModeBossSettingsModel.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/TankModeLevelCameraTrackSplineGenerator.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"
#include "game/modes/tankworld/models/leveldata/TankModeTestLevelData.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/actions/Actions.h"

namespace {

// One block to stand in, and one as a gap before the next enemy.
constexpr int blocksPerTestEnemy = 2;

// Gives a reference into the terrain's own actions, so a caller's changes to the event take effect
// there.
QuickTerrain2D::IndexEvent& EventNamed(QuickTerrain2D::QuickTerrain& terrain, const std::string& name) {
  auto event = std::ranges::find(terrain.actions, name, &QuickTerrain2D::IndexEvent::name);
  if (event == terrain.actions.end()) throw std::out_of_range("The test level has no event " + name);
  return *event;
}

}  // namespace

// While the enemies look for their places, all of the ground has to be there.
void TankModeRuntimeTestLevelInitializer::Initialize(TankModeRuntimeLevel& level) {
  runtimeLevelObject = level;
  // LevelData has to be set on the level before Initialize, since all the steps below read from
  // it.
  testLevelData = RefAs<TankModeTestLevelData>(level.LevelData);
  level.Terrain->blocks_total = 150;
  InitializeBoss();
  InitializeLandscape();
  ClearExistsEnemies();
  InstantiateEnemies();
  // The search for places is over, so the rebuild can do with fewer blocks.
  level.Terrain->blocks_total = 20;
  ForceUpdateLandscape();
  level.Get<TankModeLevelCameraTrackSplineGenerator>()->RegenerateCameraTrackSpline();
}

void TankModeRuntimeTestLevelInitializer::Dispose() {
  runtimeLevelObject = nullptr;
  testLevelData = nullptr;
}

Ref<EnemySpawnTrigger> TankModeRuntimeTestLevelInitializer::SpawnTrigger() const {
  // CopySpawnTrigger adds its copies behind this one, so the origin of the enemy areas stays put
  // while enemies are placed.
  return runtimeLevelObject->EnemySpawnTriggers.at(0);
}

Ref<WeaponData> TankModeRuntimeTestLevelInitializer::GetLevelBoss() const {
  // Only the first entry decides. A boss further down the list is placed like an ordinary enemy.
  Ref<WeaponData> first = testLevelData->enemiesList.empty() ? nullptr : testLevelData->enemiesList.front().Data;
  return first && first->isBoss ? first : nullptr;
}

std::pair<float, float> TankModeRuntimeTestLevelInitializer::GetEnemySpawnArea(int orderEnemyId) const {
  int blockSize = runtimeLevelObject->Terrain->block_size;
  // With blocks of 10 and the trigger at 20, enemy 0 gets 20 to 30 and enemy 1 gets 40 to 50.
  float from =
      SpawnTrigger()->transform.Position().x + static_cast<float>(blocksPerTestEnemy * orderEnemyId * blockSize);
  return {from, from + static_cast<float>(blockSize)};
}

void TankModeRuntimeTestLevelInitializer::CreateSpawnTrigger(float x, float y) {
  runtimeLevelObject->CopySpawnTrigger({x, y, 0});
}

void TankModeRuntimeTestLevelInitializer::ForceUpdateLandscape() {
  runtimeLevelObject->Terrain->ImidiateClear();
  runtimeLevelObject->Terrain->ForceGeneration();
}

// The record is shared by all tests of a run, so one without a boss forgets that of the test before.
void TankModeRuntimeTestLevelInitializer::InitializeBoss() {
  testLevelData->bossEnemy = GetLevelBoss();
  if (!IsLevelHasBoss()) return;
  testLevelData->ValidateBossSettings();
  Vector3 approach = testLevelData->bossSettings->LandscapeBefore()->vs.back();
  // With the trigger at x 20 and an approach of x 60, the stop is at 95 and the boss point at 120.
  Vector3 stop = SpawnTrigger()->transform.Position() + approach + Vector3(15, 0);
  runtimeLevelObject->CreateBossPoints(stop, stop + Vector3(25, 0));
}

void TankModeRuntimeTestLevelInitializer::InitializeLandscape() {
  QuickTerrain2D::QuickTerrain& terrain = *runtimeLevelObject->Terrain;
  QuickTerrain2D::IndexEvent& chunk = EventNamed(terrain, "Chunk");
  auto change = std::dynamic_pointer_cast<QuickTerrain2D::ChangeNoiseAction>(chunk.actions.at(0));
  // The level's own noise stays if none was chosen or if the first action is of another kind.
  if (change && testLevelData->customNoise) change->noise = testLevelData->customNoise;
  // Three enemies give 3 * 2 + 1 = 7, so Finish starts at 8; five custom blocks reach to 10 and
  // move it to 11. With a boss, the arena alone decides where Finish starts.
  int last = chunk.end = static_cast<int>(testLevelData->enemiesList.size()) * blocksPerTestEnemy + 1;
  last = IsLevelHasBoss() ? InsertArena() : std::max(last, InsertCustomBlocks());
  EventNamed(terrain, "Finish").start = last + 1;
  ForceUpdateLandscape();
}

int TankModeRuntimeTestLevelInitializer::InsertArena() {
  using QuickTerrain2D::InsertBlockAction;
  QuickTerrain2D::QuickTerrain& terrain = *runtimeLevelObject->Terrain;
  const TankModeBossSettingsModel& ground = *testLevelData->bossSettings;
  terrain.AddSingleAction(std::make_shared<InsertBlockAction>(ground.LandscapeBefore()), 1, 1);
  if (ground.Landscape()) {
    terrain.AddSingleAction(std::make_shared<InsertBlockAction>(ground.Landscape()), 2, 1);
    return 3;
  }
  // An arena without a landscape of its own is made from noise instead, from block 2 up to last.
  constexpr int last = TankModeLandscape::c_ChunkBlockSize + 1;
  auto change = std::make_shared<QuickTerrain2D::ChangeNoiseAction>();
  change->noise = ground.LandscapeNoise();
  terrain.AddRangeAction(change, 2, last, 1);
  return last;
}

int TankModeRuntimeTestLevelInitializer::InsertCustomBlocks() {
  if (!testLevelData->customBlock) return 0;
  auto insert = std::make_shared<QuickTerrain2D::InsertBlockAction>(testLevelData->customBlock);
  int last = blocksPerTestEnemy * testLevelData->amountCustomBlocks;
  // Fills each second block from 2 on: an amount of 3 takes 2, 4 and 6, and returns 6. The blocks
  // share one action.
  for (int index = blocksPerTestEnemy; index <= last; index += blocksPerTestEnemy)
    runtimeLevelObject->Terrain->AddSingleAction(insert, index, 1);
  return last;
}

void TankModeRuntimeTestLevelInitializer::ClearExistsEnemies() {
  for (const Ref<EnemySpawnPoint>& point : runtimeLevelObject->GetAllBelow<EnemySpawnPoint>())
    DestroyAtOnce(point->object);
}

void TankModeRuntimeTestLevelInitializer::InstantiateEnemies() {
  constexpr int enemiesPerTrigger = 4;
  if (IsLevelHasBoss()) return;
  for (int i = 0; i < std::ssize(testLevelData->enemiesList); i++) {
    const EnemySettings& enemy = testLevelData->enemiesList[i];
    auto [from, to] = GetEnemySpawnArea(i);
    auto place = TankModeEnemiesGenerator::GetSpawnPosition(runtimeLevelObject->object, enemy, from, to);
    if (!place) continue;
    runtimeLevelObject->CreateEnemySpawnPoint(enemy, *place).HasBombTrap = testLevelData->bombOnIslandsEnabled;
    // Enemies 0, 4, 8 and so on bring a trigger, one unit to their left. The areas lie further
    // right as i grows, which keeps the list of triggers in order.
    if (i % enemiesPerTrigger == 0) CreateSpawnTrigger(place->x - 1, place->y);
  }
}
