// What a kill brings, and how a level is won or lost.
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {
namespace {

void Cheer(const std::vector<Ref<Character::CharacterBase>>& crew) {
  for (const Ref<Character::CharacterBase>& character : crew) character->VictoryAnim();
}

}  // namespace

// After the end whoever still falls is paid for, and changes nothing else.
void LevelLogic::EnemyKilled(const Hashtable& args) {
  Ref<EnemyWeaponController> unit = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (!unit) return;
  // Brought along by another unit, it is none of the wave's.
  bool isAdditional = unit->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit);
  // A unit that blew itself up brings neither gold nor coins on the screen.
  if (!unit->IsSelfDestructs) {
    PayForKill(WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(unit->GetWeaponName(),
                                                                         unit->GetCachedWeaponUpgrade()));
    EffectManager::PlayEffect(EffectManager::EffectsType::BunchOfCoins, unit->transform.Position(), 2);
  }
  if (!isAdditional) StatisticController::Instance().enemiesKilledInLevel++;
  // Pay and the kill count come before this line and so still work after the end. The steps below
  // could finish the level or bring a wave, and are only for a running fight.
  if (IsGameEnded) return;

  // The unit has to leave this list before CheckLevelCompletion, which looks for an empty one.
  std::erase(InfoGameplayController::instance->enemys, unit);
  if (!isAdditional) {
    // Set before CheckLevelCompletion, which may replace it with the longer-term delay of the
    // coming wave.
    nextSpawnDelay = Wave().spawnDelayAfterKilling;
    mainLevel->EnemyKilled();
    RemoveEnemyFromWave(*unit);
  }
  EventManager::enemyKilled();
  if (CheckLevelCompletion()) LevelFinished(true);
}

void LevelLogic::RemoveEnemyFromWave(EnemyWeaponController& unit) {
  // The unit does not say which entry sent it, so each is searched. Entries that do not hold it
  // stay as they are.
  for (WaveEntry& entry : wave) std::erase(entry.alive, Ref<EnemyWeaponController>(unit));
}

void LevelLogic::UnlockBossAchievemnt(AchievementType type) {
  if (!IsGameEnded) AchievementManager::Instance().AchievementProgress(type, AchievementRegion::OneRound, 1);
}

void LevelLogic::PayForKill(int gold) {
  SetMoney(gold);
  // The gold is counted twice on purpose of two sums: SetMoney adds it to all coins of the level,
  // this line to the share earned by kills.
  StatisticController::Instance().CoinsAmountForKilledEnemies += gold;
}

void LevelLogic::SetMoney(int moneyAmount) {
  EventManager::moneyPopup(moneyAmount);
  DataManager::instance->AddMoney(moneyAmount, true);
  StatisticController& statistics = StatisticController::Instance();
  statistics.SetCoinsValueInLevel(statistics.CoinsValueInLevel() + moneyAmount);
}

void LevelLogic::MultiKill(int number) {
  mainLevel->MultiKill(number);
  // The second enemy brings 10, the third 20 and the fifth 40. Other numbers pay nothing extra.
  if (number >= 2 && number <= 5) PayForKill((number - 1) * 10);
  // Only the second kill moves the task, so a projectile that goes on to a third enemy still
  // counts as one double kill.
  if (number == 2)
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::DoubleKill}, {"value", 1}});
}

// Brings the next wave when this one has fallen; true when there is none.
bool LevelLogic::CheckLevelCompletion() {
  // Enemies still on the field hold the wave open, and so do units that are yet to be sent.
  if (!InfoGameplayController::instance->enemys.empty()) return false;
  for (const WaveEntry& entry : wave)
    if (entry.unitsLeft > 0) return false;
  // With three waves the last index is 2, and 2 + 1 >= 3 ends the level. The index does not move
  // past the last wave.
  if (levelWaveIndex + 1 >= currentLevelData->waves.size()) return true;
  // Read while the fallen wave is still the current one, before the index moves on.
  nextSpawnDelay = Wave().nextWaveSpawnDelay;
  levelWaveIndex++;
  LoadWaveData();
  return false;
}

void LevelLogic::LevelFinished(bool isWin) {
  if (IsGameEnded) return;
  // Raised before mainLevel->EndGame, for this method also listens to EventManager::gameEnded and
  // a call that comes back has to stop at the check above.
  IsGameEnded = true;
  if (isWin) CallAfter(2, Clock::Real, this, [] { Cheer(InfoGameplayController::instance->playerCharacters); });
  mainLevel->EndGame(isWin);
  currentPlayerController->DisableWeapon();
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys) enemy->DisableWeapon();
}

void LevelLogic::PlayerKilled() {
  if (IsGameEnded) return;
  // Weapons without a crew fail the cast and are skipped.
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys)
    if (auto* crew = dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get())) Cheer(crew->GetAllCharacters());
  LevelFinished(false);
  // The routine is held and not dropped, so that DelayStartLevel can resume it if the player
  // continues.
  enemySpawnRoutine.Hold();
}

void LevelLogic::ContinueGame() { StartRoutine(ContinueAfterLoss()); }

// The enemies of the moment leave, and come again.
Routine LevelLogic::ContinueAfterLoss() {
  co_await Seconds(0.5f);
  InfoGameplayController& info = *InfoGameplayController::instance;
  // The list is emptied before the units go back, so nothing they set off can change it during the
  // walk.
  for (const Ref<EnemyWeaponController>& enemy : std::exchange(info.enemys, {})) enemy->ReturnWeaponToPool();
  // Units that were alive count as unsent again: an entry with 2 left and 3 alive now has 5 left.
  // Otherwise the wave would end too early.
  for (WaveEntry& entry : wave) entry.unitsLeft += static_cast<int>(std::exchange(entry.alive, {}).size());
  Destroy(Ref<SceneObject>(currentPlayerController->object));
  info.playerCharacters.clear();
  info.towerParts.clear();
  info.playerTower = nullptr;

  // Lowered only now, so a kill reported during the clearing above could not finish the level.
  IsGameEnded = false;
  SpawnPlayer(true);
  InitController::instance->EndTouch();
  StartRoutine(DelayStartLevel());
}

}  // namespace Logic::Global
