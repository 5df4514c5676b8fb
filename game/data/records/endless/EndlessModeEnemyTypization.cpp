/*
 * Picks units for generated waves by comparing the level at which each unit appears with a window
 * set by the player's progress. A request first caps the player's level and the difficulty, then
 * gathers the available units inside the window and draws from them without repeating an entry.
 * Bosses take another path: they're sorted once into sortedBosses, and a few around the player's
 * level are tried before older ones and repeats.
 */
#include "game/data/records/endless/EndlessModeEnemyTypization.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace {
using Units = std::vector<Ref<WeaponData>>;

constexpr int veteranLevel = 50;

struct LevelWindow {
  int low, high;  // both belong to it
};

int CorrectUserLevel(int maxLevel) { return std::min(Logic::Global::DataManager::instance->LastOpenedLevel, maxLevel); }
// Keeps level + difficulty within maxLevel: level 90, difficulty 20 and a maximum of 100 leave a
// difficulty of 10.
int CorrectDifficulty(int difficulty, int level, int maxLevel) { return std::min(difficulty, maxLevel - level); }

// Before the veteran's level the difficulty counts in percent of the progress.
int Reach(int level, int difficulty, float share) {
  // Level 20, difficulty 10 and a share of 0.75 give 110 * 20 / 100 * 0.75 = 16.5, rounded up to
  // 17.
  return static_cast<int>(std::ceil(static_cast<float>((difficulty + 100) * level) / 100 * share));
}

// Before the veteran's level it ends just below the elite window: 0 to 16 against 17 to 22 at
// level 20, difficulty 10. At level 0 it's 0 to -1, which admits nothing. At level 60, difficulty
// 10, it runs from 16 to 40 and the elite from 40 to 70, so 40 is in both.
LevelWindow OrdinaryWindow(int level, int difficulty) {
  if (level < veteranLevel) return {0, Reach(level, difficulty, 0.75f) - 1};
  int top = level + difficulty;
  return {static_cast<int>(std::floor(static_cast<float>(top) / 2.5f)) - 12, top - 30};
}

LevelWindow EliteWindow(int level, int difficulty) {
  if (level < veteranLevel) return {Reach(level, difficulty, 0.75f), Reach(level, difficulty, 1)};
  return {level + difficulty - 30, level + difficulty};
}

void AddCandidates(const EndlessModeEnemyList& list, LevelWindow window, Units& candidates) {
  for (const EndlessModeEnemyData& entry : list.enemyList)
    if (entry.IsAvailable() && entry.enemyAppearLevel >= window.low && entry.enemyAppearLevel <= window.high)
      candidates.push_back(entry.enemyData);
}
}  // namespace

// The record is tested first, since the rest reads through it.
bool EndlessModeEnemyData::IsAvailable() const {
  return enemyData &&
         (!enemyData->isLoadedInBundle || AssetBundleManager::instance->IsBundleLoaded(enemyData->bundleType));
}

Units EndlessModeEnemyTypization::RequestEnemies(EndlessModeEnemyType targetType, int enemyCount, int difficulty,
                                                 int maxLevel) const {
  if (targetType == EndlessModeEnemyType::Boss) return {};
  int level = CorrectUserLevel(maxLevel);
  difficulty = CorrectDifficulty(difficulty, level, maxLevel);
  Units candidates = targetType == EndlessModeEnemyType::Elite ? RequestEliteEnemies(level, difficulty)
                                                               : RequestOtherEnemies(targetType, level, difficulty);
  // Returning early also keeps PopRandom from running out of units; each pop removes its pick, so
  // no entry comes twice.
  if (enemyCount >= std::ssize(candidates)) return candidates;

  Units chosen;
  while (std::ssize(chosen) < enemyCount) chosen.push_back(PopRandom(candidates));
  return chosen;
}

Units EndlessModeEnemyTypization::RequestOtherEnemies(EndlessModeEnemyType targetType, int level,
                                                      int difficulty) const {
  Units candidates;
  if (const EndlessModeEnemyList* list = GetList(targetType))
    AddCandidates(*list, OrdinaryWindow(level, difficulty), candidates);
  return candidates;
}

Units EndlessModeEnemyTypization::RequestEliteEnemies(int level, int difficulty) const {
  Units candidates;
  // Entries listed under Elite itself are passed over; the window alone makes a unit elite.
  for (const EndlessModeEnemyList& list : enemyLists)
    if (list.enemyType != EndlessModeEnemyType::Elite && list.enemyType != EndlessModeEnemyType::Boss)
      AddCandidates(list, EliteWindow(level, difficulty), candidates);
  return candidates;
}

Ref<WeaponData> EndlessModeEnemyTypization::RequestBoss(int difficulty, const std::vector<std::string>& alreadySpawned,
                                                        int maxLevel, bool firstCheck) const {
  const EndlessModeEnemyList* list = GetList(EndlessModeEnemyType::Boss);
  if (!list || list->enemyList.empty()) return nullptr;
  // Sorted at the first request only; later changes to enemyLists don't reach sortedBosses.
  if (sortedBosses.empty()) SortBossArray(*list);

  int level = CorrectUserLevel(maxLevel);
  // Bosses count as the same if they share a prefab path, even under different records.
  auto hasCome = [&](const Ref<WeaponData>& boss) { return std::ranges::count(alreadySpawned, boss->prefabPath) > 0; };
  Units window = BossesAround(level);
  if (auto fresh = std::ranges::find_if_not(window, hasCome); fresh != window.end()) return *fresh;
  // Ends the recursion below: with no boss available the window stays empty, and the first listed
  // one is returned without a check.
  if (!firstCheck) return list->enemyList.front().enemyData;
  // Most live only here: who passed their days without a run could never earn their medals.
  Units earlier = BossesUpTo(level);
  std::erase_if(earlier, hasCome);
  if (!earlier.empty()) return RandomElement(earlier);
  // Each boss in reach has come already, so one from the window comes again.
  return window.empty() ? RequestBoss(difficulty, {}, maxLevel, false) : RandomElement(window);
}

// The last four that the player has reached, and the next two.
Units EndlessModeEnemyTypization::BossesAround(int level) const {
  Units window;
  int ahead = 0;
  // Relies on the ascending order. With bosses at 5, 10, 15, 20, 25, 30, 35 and 40 and level 27, 5
  // drops out when 25 comes, and the loop stops at 40, leaving 10 to 35.
  for (const EndlessModeEnemyData& entry : sortedBosses) {
    if (!entry.IsAvailable()) continue;
    if (ahead == 2) break;
    if (entry.enemyAppearLevel > level)
      ahead++;
    else if (window.size() >= 4)
      window.erase(window.begin());
    window.push_back(entry.enemyData);
  }
  return window;
}

Units EndlessModeEnemyTypization::BossesUpTo(int level) const {
  Units reached;
  for (const EndlessModeEnemyData& entry : sortedBosses)
    if (entry.IsAvailable() && entry.enemyAppearLevel <= level) reached.push_back(entry.enemyData);
  return reached;
}

void EndlessModeEnemyTypization::SortBossArray(const EndlessModeEnemyList& list) const {
  sortedBosses = list.enemyList;
  std::ranges::stable_sort(sortedBosses, {}, &EndlessModeEnemyData::enemyAppearLevel);
}

const EndlessModeEnemyList* EndlessModeEnemyTypization::GetList(EndlessModeEnemyType targetType) const {
  auto found = std::ranges::find(enemyLists, targetType, &EndlessModeEnemyList::enemyType);
  return found == enemyLists.end() ? nullptr : &*found;
}
