/*
 * Remembers whether a boss fight is going on, and sets it back when the player returns by a
 * continue. The boss trigger raises the flag; a new wave, the death of a boss or a spawn of the
 * player lowers it. On a respawn in mid-fight the boss still there is tidied up and switched off,
 * its entrance and music are ended, and the level is told to generate the boss again.
 */
#include "game/modes/tank/level/TankModeContinueGameBossFighting.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/ICanBeSafelyDisable.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"

void TankModeContinueGameBossFighting::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::AddListener(GameEventType::ON_TRIGGER_SPAWN_BOSS, this, &Self::OnBossTriggered);
  EventManager::AddListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnWaveStarted);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
}

void TankModeContinueGameBossFighting::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::RemoveListener(GameEventType::ON_TRIGGER_SPAWN_BOSS, this, &Self::OnBossTriggered);
  EventManager::RemoveListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnWaveStarted);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
}

void TankModeContinueGameBossFighting::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  // Ordinary enemies die through the same event, so the fight ends only for one that has the
  // IsBoss ability.
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) isBossFighting = false;
}

void TankModeContinueGameBossFighting::OnPlayerSpawned(const Hashtable& args) {
  // The flag is cleared on a first spawn too, because the exchange runs before isRespawn is looked
  // at. After a continue it stays down until the trigger fires again.
  if (!std::exchange(isBossFighting, false) || !args.Get<bool>("isRespawn")) return;
  TankModeRuntimeLevelInitializer& level = *TankModeLevelLogic::Instance->RuntimeLevelInitializer;
  if (Ref<EnemyWeaponController> boss = level.ManualEnemiesGenerator->Boss) {
    // This comes before SetActive, so that the boss tidies up while it is still active. A weapon
    // without the interface is simply switched off.
    if (auto* tidy = dynamic_cast<ICanBeSafelyDisable*>(boss->weapon.Get())) tidy->DisableSafely();
    boss->object.SetActive(false);
    BlockInputWhenBossArrived::EndEntrance();
    SoundsManager::BackgroundMusicStack.StopBossEncounterMusic();  // it begins even when the boss meets a wreck
  }
  // Outside the check above, so the boss is generated again even when none was there to be
  // removed.
  level.RegenerateBoss();
}
