// The module's start, its lock, and the day that it counts.
#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/services/config/RemoteConfigurator.h"
#include "game/services/saves/Leaderboard.h"
#include "game/services/saves/LeaderboardType.h"
#include "game/services/timers/GlobalDailyTimerControl.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

using Logic::Global::Timers::Controllers::GlobalDailyTimerControl;

namespace {

// The fallback is stored the first time, so a later change of the default doesn't reach an
// existing player: 12 tickets kept once stay 12 when the cap becomes 15.
int KeptNumber(const char* key, int otherwise) {
  if (!Saved::Has(key)) Saved::SetInt(key, otherwise);
  return Saved::GetInt(key, otherwise);
}

// Text that can't be read as a date is treated like a missing one and overwritten.
DateTime KeptDate(const char* key, DateTime otherwise) {
  if (auto date = DateTime::FromStored(Saved::GetText(key))) return *date;
  Saved::SetText(key, otherwise.ToStored());
  return otherwise;
}

}  // namespace

void EndlessAccessModule::OnCreated() {
  // A scene may bring its own copy of the module. The first one lives on across scenes, and later
  // ones remove themselves.
  if (instance && instance.Get() != this) return Destroy(Ref<Component>(this));
  instance = this;
  Scenes::Keep(object);
  currentMaxTicketCount = maxTicketCount;
}

void EndlessAccessModule::OnEnabled() {
  EventManager::sceneLoad.Add(this, &Self::OnSceneChanged);
  EventManager::levelCompleted.Add(this, &Self::OnLevelCompleted);
}

void EndlessAccessModule::OnDisabled() {
  EventManager::sceneLoad.Remove(this, &Self::OnSceneChanged);
  EventManager::levelCompleted.Remove(this, &Self::OnLevelCompleted);
}

void EndlessAccessModule::OnDestroyed() {
  if (boosterActivator) boosterActivator->Dispose();
}

// A paused game may never come back, so what waits to be saved is written now.
void EndlessAccessModule::OnPause(bool paused) {
  if (!isInitialized) return;
  // Tickets grow in real time, so the time spent away has to be counted on return.
  if (!paused) return RecheckTicketGeneration();
  if (generatorSave) WriteGeneratorData();
  if (boosterSave) SaveBoosters();
}

// The order matters. The remote cap is the first ticket count that CheckSave stores, and ticket
// generation needs the count and date that CheckSave reads. isInitialized comes last, so pauses
// and level wins don't touch half-read state.
Routine EndlessAccessModule::Initialize() {
  co_await Seconds(1);
  ReadRemoteSettings();
  CheckAccessLevel(false);
  co_await NextFrame();
  CheckSave();
  CheckBoosterSave();
  RecheckTicketGeneration();
  isInitialized = true;
}

void EndlessAccessModule::ReadRemoteSettings() {
  currentMaxTicketCount = RemoteConfigurator::GetInt(RemoteSettingsMaxCountOverride, maxTicketCount);
  if (RemoteConfigurator::HasKey(RemoteSettingsDurationOverride))
    ticketGenerationDuration =
        GameTimer(RemoteConfigurator::GetInt(RemoteSettingsDurationOverride, OneTicketGenerationDuration()));
}

void EndlessAccessModule::CheckSave() {
  DateTime now = Calendar::Now();
  currentTicketCount = KeptNumber(TicketCountSaveString, currentMaxTicketCount);
  enemyKilledCount = KeptNumber(KilledCountSaveString, 0);
  ticketUseDate = KeptDate(TicketUseDateSaveString, now.AddMonths(-1));
  int waveIndex = KeptNumber(WaveIndexSaveString, 0);
  // Ten days back can't be today, so a first start takes the EndPeriod branch and opens a fresh
  // day.
  DateTime resetDate = KeptDate(LastResetDateSaveString, now.Date().AddDays(-10));
  if (resetDate.Date() == now.Date()) {
    currentWaveIndex = std::max(waveIndex, 0);
    lastResetDate = resetDate;
    // The day is right but its record can't be loaded, so the waves start from 0 as well.
    if (!LoadGeneratorData()) ResetMode();
  } else {
    EndPeriod();
  }
  // EndPeriod above may have collected some already, and those must not be looked up over again.
  if (untakenRewards.Count() == 0) CheckUntakenRewards(false);
  // Decided once for each start: a first start on Monday at 10:00 allows the tutorial until
  // Thursday at 10:00.
  canShowTutorial = now < KeptDate(FirstEnterDateSaveString, now).AddDays(3);
  GlobalDailyTimerControl::dailyTimerCompleted.Add(this, &Self::OnDailyTimerCompleted);
}

void EndlessAccessModule::CheckAccessLevel(bool force) {
  // Once open, the mode stays open unless the check is forced.
  if (modeUnlocked && !force) return;
  // The statistics count from 0, so an unlockLevel of 5 looks at entry 4.
  modeUnlocked = unlockLevel == -1 || Logic::Global::DataManager::instance->GetLevelStatistics(unlockLevel - 1) > 0;
  onModeLockChanged();
}

void EndlessAccessModule::OnLevelCompleted(int, bool bonusLevel) {
  if (isInitialized && !bonusLevel) CheckAccessLevel(false);
}

// A run is never cut short: its day ends when the player leaves the scene.
void EndlessAccessModule::OnDailyTimerCompleted(bool isServerTime, int) {
  // The day is local, so a server message returns before the flag is touched. The exchange sets
  // the flag and lets only the first local message through.
  if (isServerTime || std::exchange(timerExpired, true)) return;
  OnSceneChanged();
}

void EndlessAccessModule::OnSceneChanged() {
  if (timerExpired && !IsActiveScene(SceneIndex::SingleScene)) EndPeriod();
}

void EndlessAccessModule::EndPeriod() {
  // Must come before ResetMode, which drops the record of what was received.
  CheckUntakenRewards(true);
  ResetMode();
}

// Starts a new day without paying anything for the old one. Tickets are left alone, and the next
// rewards are drawn when the player enters or completes a wave.
void EndlessAccessModule::ResetMode() {
  timerExpired = false;
  SetLastResetDate(Calendar::Now());
  SetWaveIndex(0);
  Saved::SetInt(KilledCountSaveString, enemyKilledCount = 0);
  DropGeneratorData();
}

void EndlessAccessModule::SetWaveIndex(int index) { Saved::SetInt(WaveIndexSaveString, currentWaveIndex = index); }

void EndlessAccessModule::SetLastResetDate(DateTime date) {
  lastResetDate = date;
  Saved::SetText(LastResetDateSaveString, date.ToStored());
}

void EndlessAccessModule::EnterThroughMenu() {
  if (!generatorData) GenerateNewRewards();
  mainMenuEnter = true;
}

void EndlessAccessModule::WaveCompleted() {
  if (!generatorData) GenerateNewRewards();
  // Stored before the event is raised, because listeners such as EndlessWaveReachTask read
  // CurrentWaveIndex instead of the argument.
  SetWaveIndex(currentWaveIndex + 1);
  onWaveCompleted(currentWaveIndex);
  generatorData->SetLastWaveIndex(currentWaveIndex);
  // Keeps rewards drawn ahead of the player: with 10 of them, reaching index 8 appends a block
  // while waves 8 and 9 still have theirs.
  if (currentWaveIndex >= generatorData->RewardCount() - 2) AppendRewardBlocks(1);
  WriteGeneratorData();  // at once: the day's end pays only the waves that the file knows of
}

void EndlessAccessModule::OnEnemyKilled() { Saved::SetInt(KilledCountSaveString, ++enemyKilledCount); }

void EndlessAccessModule::SendBestScore() const {
  Leaderboard::Instance().PostScore(LeaderboardType::Endless, enemyKilledCount);
}

std::vector<std::string> EndlessAccessModule::SpawnedBosses() const {
  return generatorData ? generatorData->SpawnedBosses() : std::vector<std::string>();
}

void EndlessAccessModule::AddSpawnedBoss(const std::string& bossID) {
  if (!generatorData) return;
  generatorData->AddSpawnedBoss(bossID);
  UpdateSaveFile();
}

void EndlessAccessModule::OverrideData(int count, int wave, const std::string& reset, const std::string& ticketDate,
                                       std::optional<EndlessGeneratorData> data) {
  // Forced, because other progress may have been loaded and the mode may have to lock again.
  CheckAccessLevel(true);
  std::optional<DateTime> usedAt = DateTime::FromStored(ticketDate);
  // Without a readable date the saved count can't be continued, so the player gets full tickets
  // and the clock starts now.
  SetTicketCount(usedAt ? count : currentMaxTicketCount);
  SetTicketUseDate(usedAt.value_or(Calendar::Now()));
  RecheckTicketGeneration();

  std::optional<DateTime> resetDate = DateTime::FromStored(reset);
  // A day can be taken over only with its record, at least one seed to draw from, and its date.
  if (!data || data->SeedCount() == 0 || !resetDate) return ResetMode();
  generatorData = std::move(data);
  UpdateSaveFile();
  // A day that is over is closed in the usual way: its untaken rewards are looked up from the
  // record just put in place, then all begins anew.
  if (resetDate->Date() != Calendar::Today()) return EndPeriod();
  SetLastResetDate(*resetDate);
  SetWaveIndex(std::max(wave, 0));
  // The record came without its rewards, so they are drawn again for the day that goes on.
  RestoreRewards();
}
