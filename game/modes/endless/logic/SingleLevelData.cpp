/*
 * Draws the 49 enemies of a module in stretches of 15, 17 and 17 and hands them out in the order
 * of play. A draw for one module takes some enemies from the cache of the module before it, which
 * fills that cache first if need be, and so on back to Module1. A full cache is kept, so later
 * calls see the same enemies, and shuffling is done on copies.
 */
#include "game/modes/endless/logic/SingleLevelData.h"

#include <numeric>

#include "game/core/extensions/CollectionExtensions.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/math/Random.h"

void SingleLevelData::OnCreated() {
  // An enemy listed in several modules keeps the first, since try_emplace doesn't overwrite.
  for (const SingleModuleData& module : Module)
    for (const Ref<WeaponData>& enemy : module.Enemies)
      WhichModuleIsEnemy.try_emplace(enemy->prefabPath, module.ModuleIndex);
}

int SingleLevelData::GetActualSubmoduleIndex(int countEnemiesLeft) {
  // With 35 or more left it is stretch 0, from 34 to 18 stretch 1, from 17 down stretch 2.
  if (countEnemiesLeft > CountEnemiesInSubModule[1] + CountEnemiesInSubModule[2]) return 0;
  return countEnemiesLeft > CountEnemiesInSubModule[2] ? 1 : 2;
}

SingleLevelData::Enemies SingleLevelData::GetEnemiesFromSubModule(SingleEnemiesModule module, int submodule) {
  if (submodule < 0 || submodule >= std::min<int>(std::ssize(Of(module).Enemies), MaxCountSubModules)) return {};
  int count = CountEnemiesInSubModule[submodule];
  Enemies enemies;
  // For a stretch of 17 the share is 5.1: five come from the previous module, five from the
  // stretch before, and the resize fills the other seven places with the new enemy. Module1 has no
  // predecessor, so there twelve are new.
  if (module != SingleEnemiesModule::Module1) {
    auto previous = static_cast<SingleEnemiesModule>(static_cast<int>(module) - 1);
    float share = ChanceSpawnEnemyFromPreviousModule * static_cast<float>(count);
    for (int left = RoundToInt(share); left > 0; left--) enemies.push_back(GetRandomEnemyFromModule(previous));
  }
  if (submodule > 0) {
    Enemies earlier = GetEnemiesFromSubModule(module, submodule - 1);
    Shuffle(earlier);
    enemies.insert(
        enemies.end(), earlier.begin(),
        earlier.begin() + static_cast<int>(ChanceSpawnEnemyFromPreviousSubmodule * static_cast<float>(count)));
  }
  enemies.resize(count, Of(module).Enemies[submodule]);
  return enemies;
}

SingleLevelData::Enemies SingleLevelData::GetEnemiesInModule(SingleEnemiesModule module) {
  Enemies enemies;
  for (int submodule = 0; submodule < MaxCountSubModules; submodule++)
    std::ranges::copy(GetEnemiesFromSubModule(module, submodule), std::back_inserter(enemies));
  return enemies;
}

const SingleLevelData::Enemies& SingleLevelData::LoadEnemiesCacheInModule(SingleEnemiesModule module) {
  Enemies& cache = ModuleEnemiesCache.at(static_cast<size_t>(module));
  // A module with fewer than three enemies never fills its cache, and is drawn again at each call.
  if (std::ssize(cache) < CountEnemiesInModule) cache = GetEnemiesInModule(module);
  return cache;
}

SingleLevelData::Enemies SingleLevelData::GetAllSubmoduleEnemies(SingleEnemiesModule module, int submodule) {
  const Enemies& cache = LoadEnemiesCacheInModule(module);
  // Stretch 1 covers places 15 to 31 of the cache, stretch 2 places 32 to 48.
  int first = std::accumulate(CountEnemiesInSubModule.begin(), CountEnemiesInSubModule.begin() + submodule, 0);
  int end = first + CountEnemiesInSubModule.at(submodule);
  return end <= std::ssize(cache) ? Enemies(cache.begin() + first, cache.begin() + end) : Enemies();
}

SingleLevelData::Enemies SingleLevelData::GetAllModuleEnemies(SingleEnemiesModule module) {
  if (module == SingleEnemiesModule::Another) return GetRandomEnemiesFromAllModules();
  Enemies enemies;
  for (int submodule = 0; submodule < MaxCountSubModules; submodule++) {
    Enemies stretch = GetAllSubmoduleEnemies(module, submodule);
    if (stretch.empty()) {
      GameMessages::Report("Error got enemies (no enemies)");
      return {};
    }
    // Shuffled within its stretch only, so that new enemies still appear in their turn.
    Shuffle(stretch);
    std::ranges::copy(stretch, std::back_inserter(enemies));
  }
  return enemies;
}

SingleLevelData::Enemies SingleLevelData::GetRandomEnemiesFromAllModules() {
  Enemies enemies(CountEnemiesInModule);
  std::ranges::generate(enemies, [this] { return GetRandomEnemyFromModule(SingleEnemiesModule::Another); });
  return enemies;
}

Ref<WeaponData> SingleLevelData::GetRandomEnemyFromModule(SingleEnemiesModule module) {
  // Another has no cache of its own, so a real module must be chosen before the lookup.
  if (module == SingleEnemiesModule::Another)
    module = static_cast<SingleEnemiesModule>(Random::Shared().Range(0, maxAllowedModuleCount));
  return RandomElement(LoadEnemiesCacheInModule(module));
}
