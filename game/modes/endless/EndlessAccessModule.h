#pragma once
#include <filesystem>
#include <memory>

#include "game/core/util/CoreModule.h"
#include "game/data/records/offers/GameTimer.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/modes/endless/access/EndlessGeneratorData.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Event.h"
#include "runtime/time/Tween.h"

class EndlessModeEnemyTypization;
class EndlessModePrices;
class EndlessModeRewards;
class Random;
class Sprite;
struct BoosterScope;
enum class BoosterId : int;
namespace Logic::Boosters {
class EndlessBoosterActivator;
}

// Whether and how often the player may enter the castle's endless mode, and how far he has come in it today. Tickets
// grow back in real time; waves, kills and rewards begin anew with each local day. The code lies in access/.
class EndlessAccessModule : public CoreModule {
 public:
  static inline Ref<EndlessAccessModule> instance;

  static constexpr const char* TicketCountSaveString = "Endless_TicketCount";
  static constexpr const char* KilledCountSaveString = "Endless_KilledCount";
  static constexpr const char* TicketUseDateSaveString = "Endles_TicketUseDate";  // saved games spell it so
  static constexpr const char* WaveIndexSaveString = "Endless_WaveIndex";
  static constexpr const char* LastResetDateSaveString = "Endless_LastResetDate";
  static constexpr const char* FirstEnterDateSaveString = "Endless_FirstEnterDate";
  static constexpr const char* RemoteSettingsMaxCountOverride = "Endless_TicketMaxCount";
  static constexpr const char* RemoteSettingsDurationOverride = "Endless_TicketDelay";

  static inline Event<> onModeLockChanged;        // after each look at the lock, changed or not
  static inline Event<int> onTicketCountChanged;  // the new count
  static inline Event<int> onTicketUsed;          // how many an entry took
  static inline Event<int> onWaveCompleted;       // the index of the next wave
  static inline Event<int> onTicketTimerTick;     // seconds until the tickets are full

  int unlockLevel = -1;  // the day whose win opens the mode; -1: always open
  int maxTicketCount = 12;
  int ticketsPerEnter = 2;
  GameTimer ticketGenerationDuration{15, 0};
  Ref<EndlessModeEnemyTypization> endlessTypization;
  Ref<EndlessModeRewards> rewardData, blockRewardData;
  Ref<EndlessModePrices> endlessPrices;
  GamePrizeRewardItem dummyPrizeItem;  // when a table has nothing for this player
  Ref<Sprite> ticketPrizeIcon;
  FIELDS(EndlessAccessModule, CoreModule, unlockLevel, maxTicketCount, ticketsPerEnter, ticketGenerationDuration,
         endlessTypization, rewardData, blockRewardData, endlessPrices, dummyPrizeItem, ticketPrizeIcon)

  static bool IsInitialized() { return instance && instance->isInitialized; }
  bool ModeUnlocked() const { return modeUnlocked; }
  int UnlockLevel() const { return unlockLevel; }
  bool CanShowTutorial() const { return canShowTutorial; }
  Ref<EndlessModeEnemyTypization> EndlessTypization() const { return endlessTypization; }
  Ref<EndlessModePrices> EndlessPrices() const { return endlessPrices; }
  Ref<Sprite> GetPrizeIcon() const { return ticketPrizeIcon; }

  // Tickets
  int CurrentTicketCount() const { return currentTicketCount; }
  int MAXTicketCount() const { return currentMaxTicketCount; }
  int TicketsPerEnter() const { return ticketsPerEnter; }
  int OneTicketGenerationDuration() const { return std::max(ticketGenerationDuration.TotalSeconds(), 1); }
  float NextTicketGenerationProgress() const { return nextTicketGenerationProgress; }
  int NextTicketGenerationSecondsLeft() const { return nextTicketGenerationSecondsLeft; }
  std::string GetTicketUseDate() const { return ticketUseDate.ToStored(); }
  bool HaveEnoughTickets() const { return currentTicketCount >= ticketsPerEnter; }
  bool UseTicketsForAccess();  // asks only for one ticket: callers look at HaveEnoughTickets first
  static bool CanPurchaseTickets() { return instance && !instance->AreTicketsFull(); }
  static void PurchaseTickets(int ticketCount);  // beyond the cap too
  static int RequestTimerTimeLeft();             // seconds until they are full

  // The way in from the menu costs nothing yet: the scene begins with its start window.
  void EnterThroughMenu();
  bool MainMenuEnter() const { return mainMenuEnter; }
  void ProcessMainMenuEnter() { mainMenuEnter = false; }

  // Today
  static int CurrentWaveIndex() { return instance ? instance->currentWaveIndex : 0; }
  static int EnemyKilledCount() { return instance ? instance->enemyKilledCount : 0; }
  int StartWaveIndex() const { return startWaveIndex; }
  bool TimerExpired() const { return timerExpired; }  // the day has ended during a run
  std::string GetResetDate() const { return lastResetDate.ToStored(); }
  int LevelProgress() const { return generatorData ? generatorData->LevelIndex() : 0; }
  int AttemptCount() const { return generatorData ? generatorData->AttemptCount() : 0; }
  int GetPlayerLevel() const { return generatorData ? generatorData->MAXLevelIndex() : leastMaxLevel; }
  std::vector<std::string> SpawnedBosses() const;
  const std::optional<EndlessGeneratorData>& GetGeneratorData() const { return generatorData; }
  static int GetMaxLevel();
  void WaveCompleted();
  void OnEnemyKilled();
  void SendBestScore() const;
  void AddSpawnedBoss(const std::string& bossID);
  void ResetMode();
  // From a saved game.
  void OverrideData(int count, int wave, const std::string& reset, const std::string& ticketDate,
                    std::optional<EndlessGeneratorData> data);

  // Rewards: one for each wave, and one for each block of five. Null beyond those that are drawn.
  void GenerateNewRewards();
  const EndlessWaveReward* GetWaveReward(int waveIndex) const;
  const EndlessWaveReward* GetBlockReward(int blockIndex) const;
  bool IsRewardReceived(int waveIndex) const { return generatorData && generatorData->IsRewardReceived(waveIndex); }
  bool IsBlockRewardReceived(int blockIndex) const {
    return generatorData && generatorData->IsBlockRewardReceived(blockIndex);
  }
  void ReceiveWaveReward(int waveIndex);
  void ReceiveBlockReward(int blockIndex);
  void AppendRewardBlocks(int rewardBlockCount);
  void RestoreRewards();
  void CheckUntakenRewards(bool beforeReset);
  void ReceiveUntakenReward();
  void UpdateSaveFile();

  // Boosters that the stairs have given. Null before the module is ready.
  Logic::Boosters::EndlessBoosterActivator* BoosterActivator() const { return boosterActivator.get(); }
  void AddBooster(BoosterId id, const std::vector<BoosterScope>& scopes);
  void BoosterProgress();
  void EndlessModeEntered();
  void OverrideBooster(const Logic::Boosters::EndlessBoosterActivator* activator);
  void CreateNewBoosterSave();

  OPERATIONS(CoreModule, UseTicketsForAccess, EnterThroughMenu, WaveCompleted, ResetMode)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { StartRoutine(Initialize()); }
  void OnPause(bool paused) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  static constexpr int leastMaxLevel = 90;
  static constexpr float saveDelay = 3;

  Routine Initialize();
  void ReadRemoteSettings();
  void CheckSave();
  void CheckAccessLevel(bool force);
  void OnLevelCompleted(int index, bool bonusLevel);
  void OnDailyTimerCompleted(bool isServerTime, int daysCount);
  void OnSceneChanged();
  void EndPeriod();
  void SetWaveIndex(int index);
  void SetLastResetDate(DateTime date);

  bool AreTicketsFull() const { return currentTicketCount >= currentMaxTicketCount; }
  void SetTicketCount(int count);
  void SetTicketUseDate(DateTime date);
  double SecondsSinceTicketUse() const;
  void StartTicketGeneration();
  Routine TicketGeneration();
  void ShowTicketProgress(int secondsLeft);
  void TicketGenerated(int count);
  void RecheckTicketGeneration();

  void RequestPossibleRewards(const EndlessGeneratorData& run);
  void RequestPossibleBlockRewards(const EndlessGeneratorData& run);
  void DrawRewardBlock(EndlessGeneratorData& run, int seed, bool restore) const;
  const GamePrizeRewardItem& GetRandomReward(const EndlessGeneratorData& run, Random& random) const;
  void RestoreRewards(EndlessGeneratorData& run);
  bool LoadGeneratorData();
  void WriteGeneratorData();
  void DropGeneratorData();

  void CheckBoosterSave();
  void SaveBoosters();

  bool isInitialized = false, modeUnlocked = false, canShowTutorial = false, mainMenuEnter = false;

  int currentMaxTicketCount = 0, currentTicketCount = 0;
  DateTime ticketUseDate;  // the next ticket is counted from here
  float nextTicketGenerationProgress = 0;
  int nextTicketGenerationSecondsLeft = 0;
  RoutineHandle ticketRoutine;

  int currentWaveIndex = 0, startWaveIndex = 0, enemyKilledCount = 0;
  DateTime lastResetDate;
  bool timerExpired = false;

  std::optional<EndlessGeneratorData> generatorData;
  std::vector<GamePrizeRewardItem> possibleRewards, possibleBlockRewards;
  GamePrizeUniqueItemsContainer untakenRewards;
  std::shared_ptr<Logic::Boosters::EndlessBoosterActivator> boosterActivator;
  Tween generatorSave, boosterSave;
};
