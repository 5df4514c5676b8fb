/*
 * Draws up an endless stage by random picks from the settings, held back by rules against
 * repetition. GenerateStage writes boss, enemies, blocks, noise and bridges into level data that
 * is used again for each stage, so every planner has to replace what the last stage left there.
 * The noise is the exception: its old value is read before it is replaced.
 */
#include "game/modes/tankworld/levels/endless/EndlessModeStageGenerator.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tankworld/levels/endless/CustomBlockExtensions.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/leveldata/TankModeEndlessLevelData.h"

using CustomBlockExtensions::CalculateHeight;

namespace {

template <class T>
Ref<T> PickFromCatalogue(const std::vector<Ref<T>>& catalogue, const std::string& what) {
  if (!catalogue.empty()) return Helper::GetRandom(catalogue);
  Dev::Logger::LogError("The endless stages have no " + what + " to pick from");
  return nullptr;
}

std::vector<TankModeEndlessModel::Block> PickBlocks(const std::vector<TankModeEndlessModel::Block>& catalogue,
                                                    RangedInt count, const std::string& what) {
  std::vector<TankModeEndlessModel::Block> picks;
  // The number is drawn once, and the same block may come more than once. A null pick ends the
  // loop, so the list holds no nulls and PlanBlocks can measure each entry.
  for (int left = count.Random(); left > 0; left--) {
    TankModeEndlessModel::Block pick = PickFromCatalogue(catalogue, what);
    if (!pick) break;
    picks.push_back(pick);
  }
  return picks;
}

// How many of the last so many enemies are of a kind.
int CountAmongLast(const std::vector<EnemySettings>& enemies, int last, bool EnemyDataCache::*kind) {
  int count = 0;
  for (auto enemy = enemies.rbegin(); enemy != enemies.rend() && last > 0; ++enemy) {
    // Entries with no data or of player weapons are passed over without using up the count,
    // whereas an uninitialized cache uses up a place and counts for no kind.
    if (!enemy->Data || enemy->Data->isPlayerWeapon) continue;
    const EnemyDataCache& kinds = enemy->Data->enemyDataCache;
    count += kinds.isInitialized && kinds.*kind;
    last--;
  }
  return count;
}

}  // namespace

void EndlessModeStageGenerator::GenerateStage(int wave, TankModeEndlessLevelData& levelData, int destroyedEnemiesCount,
                                              Vector3 offsetFromTerrainSpawnPoint) {
  PlanBoss(wave, levelData);
  PlanEnemies(levelData, destroyedEnemiesCount);
  PlanBlocks(levelData, offsetFromTerrainSpawnPoint.y);
  levelData.availableStickmans.clear();
  for (const Ref<WeaponData>& stickman : settings->stickmans) levelData.availableStickmans.push_back({stickman, 1, 1});
  PlanNoise(levelData);
  levelData.complexity = settings->GetWaveComplexity(wave);
  // The finish of stage 3 and the start of stage 4 both ask BridgeBefore for wave 4, so that the
  // two stages meet on the same bridge.
  levelData.spawnPlace = wave == 1 ? settings->firstSpawnPlace : BridgeBefore(wave);
  levelData.stageFinish = BridgeBefore(wave + 1);
  levelData.ValidateBossSettings();
}

void EndlessModeStageGenerator::PlanBoss(int wave, TankModeEndlessLevelData& plan) const {
  const TankModeEndlessModel::BossEnemySetting* boss = settings->GetBoss(PlayerLevel(), wave);
  // A wave without a boss writes nulls, or the last stage's boss would stay in the plan.
  plan.bossEnemy = boss ? boss->Enemy : nullptr;
  plan.bossSettings = boss ? boss->Landscape : nullptr;
  plan.bossWeaponSettings = boss ? boss->WeaponSettings : nullptr;
}

void EndlessModeStageGenerator::PlanEnemies(TankModeEndlessLevelData& plan, int firstNumber) const {
  plan.enemiesList.clear();
  // Numbers run on from stage to stage: with 20 enemies placed before and 5 drawn, this stage
  // takes 20 to 24, and both choice and upgrade go by them. The list starts empty, so runs of a
  // kind are not carried over.
  int end = firstNumber + settings->enemiesCountInWave.Random();
  for (int number = firstNumber; number < end; number++) {
    Ref<WeaponData> enemy = PickEnemy(plan.enemiesList, number);
    if (!enemy) return;
    plan.AddEnemy(enemy, settings->GetEnemyUpgrade(number).Random());
  }
}

// Where there is a choice, a kind that has come too often in a row has to wait.
Ref<WeaponData> EndlessModeStageGenerator::PickEnemy(const std::vector<EnemySettings>& before, int enemyNumber) const {
  // With a limit of 2, a kind is barred once both of the last two enemies were of it; a list with
  // fewer than two cannot reach the limit.
  auto isRun = [&](int length, bool EnemyDataCache::*kind) { return CountAmongLast(before, length, kind) >= length; };
  bool islandRun = isRun(settings->maxIslandWeaponsRepeatingCount, &EnemyDataCache::isIsland);
  bool groundRun = isRun(settings->maxGroundWeaponsRepeatingCount, &EnemyDataCache::isGround);
  // Here a single stickman among the last so many is enough to bar the next.
  bool stickmanRecent = CountAmongLast(before, settings->minEnemiesCountBetweenStickmans, &EnemyDataCache::isStickman);

  std::vector<Ref<WeaponData>> available = settings->GetAvailableEnemies(PlayerLevel(), enemyNumber);
  auto filtered = Where(available, [&](const Ref<WeaponData>& enemy) {
    const EnemyDataCache& kinds = enemy->enemyDataCache;
    return !(islandRun && kinds.isIsland) && !(groundRun && kinds.isGround) && !(stickmanRecent && kinds.isStickman);
  });
  // If the bars leave nobody, they are dropped rather than the enemy.
  return PickFromCatalogue(filtered.empty() ? available : filtered, "enemies");
}

void EndlessModeStageGenerator::PlanBlocks(TankModeEndlessLevelData& plan, float startHeight) const {
  plan.customBlocks = PickBlocks(settings->customBlocks, settings->customBlocksCountInWave, "extra blocks");
  plan.Constructions() = PickBlocks(settings->constructions, settings->constructionCountInWave, "constructions");
  plan.barricades = PickBlocks(settings->barricades, settings->barricadesCountInWave, "barricades");

  // From a start at 3, blocks of +4 and -2 end at 5, so the correction aims at -5 to bring the
  // ground back to 0.
  float endHeight = startHeight;
  for (const auto* blocks : {&plan.customBlocks, &plan.Constructions(), &plan.barricades})
    for (const Block& block : *blocks) endHeight += CalculateHeight(*block);
  plan.heightCorrectionBlocks = CorrectionFor(-endHeight);
}

// Upwards in the largest steps that fit, downwards in the smallest. A level block would fit for ever.
auto EndlessModeStageGenerator::CorrectionFor(float target) const -> std::vector<Block> {
  auto heightOf = [](const Block& block) { return CalculateHeight(*block); };
  auto steps = Where(settings->heightCorrectionBlocks,
                     [&](const Block& block) { return target >= 0 ? heightOf(block) > 0 : heightOf(block) < 0; });
  // Sorted by signed height and walked backwards, 1 and 3 come as 3, 1, while -3 and -1 come as
  // -1, -3.
  std::ranges::stable_sort(steps, {}, heightOf);

  std::vector<Block> correction;
  float missing = std::fabs(target);
  // A step must be lower than what is missing, so the target is never overshot and a rest remains:
  // for 7 with steps of 3 and 1, it takes 3 twice and leaves 1.
  for (auto step = steps.rbegin(); step != steps.rend(); ++step)
    for (float height = std::fabs(heightOf(*step)); height < missing; missing -= height) correction.push_back(*step);
  return correction;
}

void EndlessModeStageGenerator::PlanNoise(TankModeEndlessLevelData& plan) {
  auto candidates = settings->landscapeNoises;
  // The plan still holds the last stage's noise here. The counter is 0 at a noise's first use, so
  // with a limit of 2 it may come three times running before it is struck out. If nothing else is
  // left, it repeats all the same.
  if (sameNoiseCounter >= settings->maxNoiseRepeatingCount) std::erase(candidates, plan.customNoise);
  auto pick = PickFromCatalogue(candidates.empty() ? settings->landscapeNoises : candidates, "noises");
  sameNoiseCounter = pick == plan.customNoise ? sameNoiseCounter + 1 : 0;
  plan.customNoise = pick;
}

auto EndlessModeStageGenerator::BridgeBefore(int wave) const -> Block {
  const TankModeEndlessModel::BossEnemySetting* boss = settings->GetBoss(PlayerLevel(), wave);
  if (!boss) return settings->bridgeDefault;
  return boss->Enemy->enemyDataCache.isFlying ? settings->bridgeBossFlying : settings->bridgeBossGround;
}
