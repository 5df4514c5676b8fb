/*
 * Looks up the levels of a mode and draws the enemies of the one in play. GetLevelScenario gives
 * the level, GenerateEnemiesAtLevel fills enemiesOnLevel from it, and GetAllWeaponsSprites gathers
 * the sprites for whatever list of enemies the caller hands it.
 */
#include "game/modes/tankworld/models/framework/GameModeLevelScenariosModel.h"

#include "game/core/util/Logger.h"
#include "game/core/util/RefAs.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/level/LevelData.h"
#include "game/modes/tankworld/models/framework/GameModeLevelScenario.h"
#include "game/modes/tankworld/models/framework/GameModesManager.h"
#include "game/services/updates/LevelUpdateModule.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameMode {
Ref<IGameModeLevel> GameModeLevelScenariosModel::GetLevelScenario(int levelIndex) const {
  if (!IsIndexOf(levelScenarios, levelIndex)) {
    Dev::Logger::LogError(Format("[Failed] Get level scenarior for {0}", levelIndex));
    return nullptr;
  }
  Ref<Asset> level;
  // The update module counts levels from 1, so index 0 is asked for as level 1.
  if (LevelUpdateModule::IsUpdatedLevel(levelIndex + 1, LevelType::Event))
    level = LevelUpdateModule::GetLevelData<Asset>(levelIndex + 1, LevelType::Event);
  // An updated level that fails to load falls back to the one in the list. The result is null when
  // the asset is no IGameModeLevel.
  return RefAs<IGameModeLevel>(level ? level : levelScenarios[levelIndex]);
}

void GameModeLevelScenariosModel::GenerateEnemiesAtLevel(const GameModeLevelScenario& levelScenario) {
  // EnemiesOnLevel hands this list out by reference, so an earlier holder sees the new draw.
  enemiesOnLevel.clear();
  const EndlessModeScenarioWave& wave = levelScenario.data;
  for (Ref<WeaponData> weapon : levelScenario.GetEnemyList(GameModesManager::GetMaxLevel())) {
    // The wave counts upgrades from 1 and EnemyAtLevel from 0: a drawn 3 is kept as 2.
    int upgrade = Random::Shared().Range(wave.minEnemyUpgrade, wave.maxEnemyUpgrade) - 1;
    enemiesOnLevel.push_back(
        {weapon, WeaponDataLoader::Instance().CorrectUpgradeLevelIfOutOfRange(weapon->Name(), upgrade)});
  }
  if (enemiesOnLevel.empty()) Dev::Logger::LogError("No enemy fits the level " + levelScenario.Name());
}

std::vector<std::string> GameModeLevelScenariosModel::GetAllWeaponsSprites(const std::vector<EnemyAtLevel>& enemies,
                                                                           SpriteDictionary& full,
                                                                           SpriteDictionary& dest) const {
  full.clear();
  dest.clear();
  std::vector<std::string> names;
  for (const EnemyAtLevel& enemy : enemies) LevelData::GatherWeapon(full, dest, names, *enemy.data, enemy.upgrade);
  return names;
}
}  // namespace Logic::Global::GameMode
