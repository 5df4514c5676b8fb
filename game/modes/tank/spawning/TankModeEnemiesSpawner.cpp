#include "game/modes/tank/spawning/TankModeEnemiesSpawner.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"

TankModeEnemiesSpawner::TankModeEnemiesSpawner(Ref<TankModeLevelData>) {
  EventManager::AddListener(GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS, this,
                            &TankModeEnemiesSpawner::OnTriggerSpawnManualUnits);
}

TankModeEnemiesSpawner::~TankModeEnemiesSpawner() {
  EventManager::RemoveListener(GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS, this,
                               &TankModeEnemiesSpawner::OnTriggerSpawnManualUnits);
}

void TankModeEnemiesSpawner::OnTriggerSpawnManualUnits(const Hashtable& args) {
  float from = args.Get<Vector3>("position").x, to = args.Get<Vector3>("nextTriggerPosition").x;
  auto& parked = TankModeLevelLogic::Instance->RuntimeLevelInitializer->ManualEnemiesGenerator->Enemies;
  for (const Ref<EnemyWeaponController>& enemy : std::vector(parked)) {
    Vector2 place = enemy->transform.Position();
    if (place.x < from || place.x > to) continue;
    SpawnEnemy(*enemy, place);
    std::erase(parked, enemy);
  }
}

void TankModeEnemiesSpawner::SpawnEnemy(EnemyWeaponController& enemy, Vector2 spawnPosition) {
  enemy.SetWeaponShootCooldown();
  enemy.SetWeaponStupidChance(false);
  enemy.SpawnWeapon(spawnPosition);
  if (enemy.CheckFlyingWeapon()) enemy.StartFlyingMovement(spawnPosition, 0);
  spawnedEnemies.emplace_back(enemy);
  InfoGameplayController::instance->enemys.emplace_back(enemy);
}
