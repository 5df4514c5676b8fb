#include "game/level/LevelLogic.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/tuning/GameConsts.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"

namespace Logic::Global {

void LevelLogic::OnEnabled() {
  EventManager::gameEnded.Add(this, &LevelLogic::LevelFinished);
  EventManager::continueLevel.Add(this, &LevelLogic::ContinueGame);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EnemyKilled);
}

void LevelLogic::OnDisabled() {
  EventManager::gameEnded.Remove(this, &LevelLogic::LevelFinished);
  EventManager::continueLevel.Remove(this, &LevelLogic::ContinueGame);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EnemyKilled);
  SoundsManager::BackgroundMusicStack.StopMusic(Id());
}

void LevelLogic::OnStart() { StartRoutine(StartLevel()); }

// Whatever a listener does wrong, the level goes on.
Routine LevelLogic::StartLevel() {
  InfoGameplayController::instance->levelLogic = this;
  Guarded("LevelLoaded", [] { LevelLoaded(); });
  InitController::instance->GameLevelEntered();
  StatisticController::Instance().ResetStatisticLevel();
  GameMath::LoadMathData();
  LoadLevelData();
  Guarded("LevelDataLoaded", [] { LevelDataLoaded(); });
  co_await Until([this] { return mainLevel->QueuePassed(); });

  SpawnPlayer(false);
  co_await RealSeconds(0.25f);
  StartRoutine(DelayStartLevel());
  InitController::instance->EndTouch();  // one begun on a window is not the weapon's
  Guarded("LevelStarts", [] { LevelStarts(); });
}

void LevelLogic::LoadLevelData() {
  currentLevelData = InitController::instance->LoadLevelData();
  projectileControl->PrepareEnemyProjectilesPool(currentLevelData->enemyProjectiles);
  mainLevel->InitProgressBar(GetTotalWeaponCount());
  nextSpawnDelay = currentLevelData->pauseAtStart;
  GenerateEnemiesPools();
  LoadWaveData();
}

void LevelLogic::GenerateEnemiesPools() {
  LevelData::SpriteDictionary whole, destroyed;
  std::vector<std::string> weaponNames = currentLevelData->GetAllWeaponsForLevel(whole, destroyed);
  InfoGameplayController::instance->SetAtlasDictionaries(std::move(whole), std::move(destroyed));
  for (const std::string& weaponName : weaponNames) GeneratePool(weaponName);
}

// Twice as many as fight at once: the fallen ones lie about for a while before they can come again.
void LevelLogic::GeneratePool(const std::string& weaponName) {
  Ref<SceneObject> prefab = Content::LoadTemplate("Enemy/" + weaponName);
  if (!prefab) return GameMessages::Warn("there is no enemy " + weaponName);
  EnemyPool& pool = weaponPools[weaponName];
  for (int i = 0; i < 2 * currentLevelData->GetSpecificWeaponCount(weaponName); i++) {
    Ref<EnemyWeaponController> unit = Copy(prefab, transform)->Get<EnemyWeaponController>();
    unit->InitializeWeapon(this, projectileControl);
    unit->SetWeaponName(weaponName);
    pool.push_back(unit);
  }
  if (!pool.empty() && pool.front()->CheckAbilityPresence(WeaponSpecialAbilities::SpecialProjectileOnly))
    projectileControl->GenerateSpecialAIPool(
        WeaponDataLoader::instance->GetEnemysSpecialProjectiles(weaponName), weaponName,
        pool.front()->CheckAbilityPresence(WeaponSpecialAbilities::BiggerSpecialPool));
}

void LevelLogic::SpawnPlayer(bool isRespawn) {
  InfoGameplayController& info = *InfoGameplayController::instance;
  Ref<PlayerWeaponController> player =
      Copy(WeaponDataLoader::instance->GetCurrentCatapultPrefab())->Get<PlayerWeaponController>();
  currentPlayerController = player;
  info.playerWeaponController = player;
  if (isRespawn) player->SetAsRespawned();
  player->InitializeWeapon(this, projectileControl);
  player->SpawnWeapon({info.HorizontalExtendLeft() + 6, info.VerticalExtendBottom() + 1.5f});
  projectileControl->PreparePlayerProjectilesPool();
  Guarded("PlayerSpawned", [] { PlayerSpawned(); });
}

Routine LevelLogic::DelayStartLevel() {
  SoundsManager::BackgroundMusicStack.PlayMusic(Id(), "Background_Alt");
  co_await Seconds(GameConsts::delayStartLevel + 0.5f);
  if (enemySpawnRoutine)
    enemySpawnRoutine.GoOn();  // after a continue, where it stood
  else
    enemySpawnRoutine = StartRoutine(SpawnEnemies());
}

}  // namespace Logic::Global
