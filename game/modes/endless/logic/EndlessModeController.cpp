/*
 * Runs an endless level as a cycle of waves. GenerateWaveEnemies fills the queue and prepares a
 * boss, CheckWaveEnding notices the cleared field and brings the boss or moves on, and
 * GenerateNextWave reports the finished wave before it builds another. The flag bossSpawned keeps
 * the end of a wave from being handled twice. When the player falls, listeners may veto or replace
 * the offer to continue; accepting resumes the same wave, declining ends in the ordinary defeat.
 */
#include "game/modes/endless/logic/EndlessModeController.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/endless/EndlessModeScenario.h"
#include "game/data/records/offers/EndlessModeContinuerSettings.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/level/displays/UISingleLevel.h"
#include "runtime/math/Random.h"

namespace Logic::Global {

using ContinuationArgs = EndlessModeController::GameContinuationPropositionEventArgs;

void ContinuationArgs::AddProposition(int priority, GameContinuationProposition proposition,
                                      std::string propositionTag) {
  propositions.push_back({priority, std::move(proposition), std::move(propositionTag)});
}

bool ContinuationArgs::HasPropositionWithTag(const std::string& propositionTag) const {
  return std::ranges::count(propositions, propositionTag, &Pair::tag) > 0;
}

// Among equal priorities the earliest added wins: with 1, 3, 3 it is the second. An empty function
// tells ProposeContinueGame to use the plain offer.
EndlessModeController::GameContinuationProposition ContinuationArgs::Proposition() const {
  return propositions.empty() ? nullptr : std::ranges::max_element(propositions, {}, &Pair::priority)->proposition;
}

void EndlessModeController::OnCreated() {
  SingleLevelLogic::OnCreated();
  // Spawning stays shut until GenerateWaveEnemies has filled the queue.
  canStartSpawnEnemies = false;
}

void EndlessModeController::LoadLevelData() {
  startGameDelay = 2;
  PreparePlayerProjectiles();
  projectileControl->PrepareEnemyProjectilesPool({ProjectileType::Stone});
  StartRoutine(GenerateWaveEnemies());
  multipleSpawnDelay = 1;
}

int EndlessModeController::GetMaxLevel() {
  return std::min(EndlessAccessModule::GetMaxLevel(), EndlessAccessModule::instance->GetPlayerLevel());
}

// Clamps to 0 up to the maximum less one: with a maximum of 5, 7 becomes 4 and -1 becomes 0.
int EndlessModeController::RecheckUpgrade(const WeaponData& data, int upgrade) {
  return std::max(std::min(upgrade, data.GetMaxUpgradeLevel() - 1), 0);
}

// A fallen unit stays for some seconds, and still asks for its charge and its crew: they must outlast it.
Routine EndlessModeController::ClearDebris() {
  constexpr int piecesPerFrame = 20;
  std::vector<Ref<SceneObject>> pieces;
  // The list is taken before the wait, so wreckage that falls in the meantime is left for the next
  // wave's clearing.
  for (int i = 0; i < DestroyedPartsContainer->ChildCount(); i++)
    pieces.push_back(DestroyedPartsContainer->Child(i)->object);
  co_await Seconds(secondsOfWreck + 1);
  for (int cleared = 0; const Ref<SceneObject>& piece : pieces) {
    // During the wait a piece may have been destroyed or moved to another parent; such pieces are
    // left alone.
    if (piece && piece->transform.Parent() == DestroyedPartsContainer) Destroy(piece);
    if (++cleared % piecesPerFrame == 0) co_await NextFrame();
  }
}

// Spread over frames, so that none stalls. The time that this takes comes off the pause before the next wave.
Routine EndlessModeController::GenerateWaveEnemies() {
  StatisticController::Instance().enemiesKilledInSublevel = 0;
  co_await NextFrame();
  StartRoutine(ClearDebris());
  // Whom the last boss has sent out fights on: pets, homing shots and the tower's men look for their targets here.
  std::erase_if(enemysOnScreen(), [](const auto& enemy) { return !enemy || enemy->IsWeaponDestroyed; });
  SpawnQueue().clear();
  BeginQueue();

  int waveIndex = EndlessAccessModule::CurrentWaveIndex(), maxLevel = GetMaxLevel();
  EndlessModeScenarioWave wave = (*scenarioToUse)[waveIndex];
  std::vector<Ref<WeaponData>> enemies = scenarioToUse->GetEnemyList(waveIndex, maxLevel);
  // Past the end of the scenario every fifth wave wants a boss: index 54 does, as 55 is divisible
  // by 5.
  bool wantsBoss = waveIndex < scenarioToUse->Length() ? wave.haveBoss : (waveIndex + 1) % 5 == 0;
  Ref<WeaponData> boss;
  if (wantsBoss)
    boss = scenarioToUse->GetEnemyBoss(waveIndex, EndlessAccessModule::instance->SpawnedBosses(), maxLevel);
  // Follows the boss actually found, not the wish for one, so a wave without a candidate ends like
  // an ordinary wave.
  hasBoss = static_cast<bool>(boss);
  allowedEnemyCountOnScrren = wave.amountOnScene;
  uiSingleMode->UpdateEnemyCount(wave.waveLength, hasBoss);

  // From a delayAfterWave of 3, ten enemies and a boss leave 3 - 0.15 - 1 - 0.075 = 1.775 seconds.
  // Large waves would go below zero, hence the floor of 0.5.
  float delay = wave.delayAfterWave - 0.15f;
  for (const Ref<WeaponData>& enemy : enemies) {
    co_await Seconds(EnemySpawnDelay);
    // The scenario counts upgrades from 1 and the enemies from 0: a range of 1 to 3 gives 0 to 2.
    Enqueue(enemy, RecheckUpgrade(*enemy, Random::Shared().Range(wave.minEnemyUpgrade, wave.maxEnemyUpgrade + 1) - 1));
    delay -= 0.1f;
  }
  CheckSpawnLevel(hasGroundEnemy, hasGround1);
  if (boss) {
    co_await NextFrame();
    moduleBoss = InstantiateEnemy(*boss, 0);
    delay -= 0.075f;
  }
  waveSpawnDelay = std::max(delay, 0.5f);
  canStartSpawnEnemies = true;
}

Ref<EnemyWeaponController> EndlessModeController::InstantiateNotGroundEnemyToReplace() {
  return InstantiateNotGroundEnemy(static_cast<int>(notGroundEnemyInModule.size()));
}

void EndlessModeController::CheckWaveEnding() {
  // Set before anything starts, because the field stays empty for a while and this check may come
  // again.
  if (bossSpawned || !IsFieldCleared()) return;
  enemySpawnRoutine.Stop();
  bossSpawned = true;
  if (hasBoss)
    StartRoutine(SpawnBossAndGenerateNextModuleEnemies());
  else
    EnableNextModule();
}

Routine EndlessModeController::SpawnBossAndGenerateNextModuleEnemies() {
  co_await AnnounceBoss();
  co_await BringBoss();
}

Routine EndlessModeController::GenerateNextWave() {
  // Must come before GenerateWaveEnemies, which asks the access module for the current wave index.
  EndlessAccessModule::instance->WaveCompleted();
  // Taken now, because GenerateWaveEnemies overwrites waveSpawnDelay with the value for the wave
  // it builds.
  float pause = waveSpawnDelay;
  co_await NextFrame();
  SoundsManager::ReleaseAllSounds();
  co_await Seconds(0.25f);
  co_await GenerateWaveEnemies();
  // Cleared only when the new queue is ready; earlier, the empty field could pass for another
  // finished wave.
  bossSpawned = false;
  co_await Seconds(pause);
  nextSpawnDelay = 0;
  RestartSpawning();
}

void EndlessModeController::EnemyKilled(const Hashtable& args) {
  Ref<EnemyWeaponController> enemy = KilledEnemy(args);
  if (!enemy) return;
  SingleLevelLogic::EnemyKilled(args);
  if (IsGameEnded) return;
  // Enemies that destroy themselves do not count as kills, but a boss is recorded either way, so
  // that GetEnemyBoss knows which have appeared.
  if (!enemy->IsSelfDestructs) EndlessAccessModule::instance->OnEnemyKilled();
  if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss))
    EndlessAccessModule::instance->AddSpawnedBoss(enemy->GetWeaponName());
}

void EndlessModeController::LevelCompletelyFinished(bool) {
  // The order matters: a call before the game has ended must not use up the flag that limits the
  // report to one.
  if (!IsGameEnded || std::exchange(leaderboardSent, true)) return;
  GameMessages::EndlessModeLost(true);
  EndlessAccessModule::instance->SendBestScore();
}

void EndlessModeController::PlayerKilled() {
  // Further calls are ignored until BaseContinueGame clears the flag.
  if (std::exchange(playerKiled, true)) return;
  if (!CanProposeContinueGame()) return LevelLogic::PlayerKilled();
  ProposeContinueGame(
      continueSettings,
      [self = Ref(this)] {
        if (self) self->BaseContinueGame();
      },
      [self = Ref(this)] {
        if (self) self->LevelLogic::PlayerKilled();
      });
}

// Must run before ProposeContinueGame, which takes the listeners' propositions from sharedArgs.
// Listeners see the result of the limits and may change it either way.
bool EndlessModeController::CanProposeContinueGame() {
  sharedArgs.Clear();
  sharedArgs.CanPropose =
      continuationUsedCount < continueSettings->MaxContinuationCount() &&
      StatisticController::Instance().enemiesKilledInLevel >= continueSettings->MinKilledEnemiesCount();
  GameContinuationValidation(sharedArgs);
  return sharedArgs.CanPropose;
}

void EndlessModeController::ProposeContinueGame(Ref<EndlessModeContinuerSettings> settings, Action onApply,
                                                Action onDiscard) {
  // A listener's proposition replaces the plain offer and does not add to continuationUsedCount.
  if (auto proposition = sharedArgs.Proposition()) return proposition(settings, onApply, onDiscard);
  auto countAndApply = [self = Ref(this), onApply] {
    if (self) self->continuationUsedCount++;
    onApply();
  };
  uiSingleMode->ProposeContinueGame(settings, countAndApply, onDiscard);
}

// The enemies stay where they are.
void EndlessModeController::BaseContinueGame() {
  playerKiled = spawnInProcess = false;
  BringPlayerBack();
  Bless(continueSettings->bonusBooster, continueSettings->boosterDuration);
  EventManager::continueSingle();
}

}  // namespace Logic::Global
