/*
 * Declares the singleton that owns the day's ladder and is the task manager given to the task
 * factory. The ladder is an optional that stays empty until a run is paid for, so callers from
 * outside have to reckon with its absence. Tasks report back through TaskCompleted and
 * TaskStatusChanged, and both end in a delayed save. Views follow the two static events and read
 * the stairs through the accessors.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/modes/endless/stairs/EndlessStairsData.h"
#include "game/modes/endless/stairs/EndlessStairsProgressContainer.h"
#include "runtime/time/Tween.h"

// The endless mode's ladder of five daily tasks. Each pays a booster that lasts beyond the run, and opens the next.
class EndlessStairsLogic : public Singleton<EndlessStairsLogic>, public Logic::Global::GameTasks::ITaskManager {
 public:
  using AGameTask = Logic::Global::GameTasks::AGameTask;
  static inline Event<bool> stairsStateChanged;
  static inline Event<> stairsRegenerated;

  Ref<EndlessStairsRewardData> rewardData;
  Ref<EndlessStairsTasksData> tasksData;
  FIELDS(EndlessStairsLogic, Singleton, rewardData, tasksData)

  bool StairsActive() const { return stairsActive; }
  // Null before the first paid run and after OverrideData. The pointer must not be kept, as the
  // ladder can be dropped.
  EndlessStairsProgressContainer* ProgressContainer() { return progressContainer ? &*progressContainer : nullptr; }
  std::vector<BoosterId> PossibleBoosters() const { return rewardData->GetAllBoosters(); }
  // Throws when there is no ladder or the index is outside it; check ProgressContainer first.
  OneStairProgressContainer& GetStairContainer(int index) { return progressContainer.value()[index]; }
  bool IsStairTaskCompleted(int index) { return GetStairContainer(index).IsCompleted(); }

  void ChangeStairsState(bool newState);
  void GenerateNewProgressSave();
  void OnDailyTimerCompleted(bool isServerTime, int daysCount);
  void EndlessModeCompleted();
  void OnSceneChanged() { EndlessModeCompleted(); }
  void SaveProgressData(bool usePause);
  void OverrideData(std::optional<EndlessStairsProgressContainer> progress);
  void BattlePassEventEnded() { OverrideData({}); }

  void TaskCompleted(AGameTask& task) override;
  void TaskStatusChanged(AGameTask&) override { SaveProgressData(true); }
  bool HaveActiveBooster(float& boosterValue) override;

  void OnPause(bool paused) override;
  void OnDestroyed() override;

 protected:
  void Initialize() override;

 private:
  // In seconds, counted from the latest change.
  static constexpr float saveDelay = 3;

  void OnRunPaidFor(int tickets);
  bool IsLadderOfToday() const;
  void LoadLadder();
  StairsBoosterRewardItem PickReward() const;
  bool IsFreshReward(const StairsBoosterRewardItem& item) const;
  std::shared_ptr<AGameTask> PickTask(int stair) const;
  void CheckBoosterProgress();
  void ForgetPreviousDay();
  void UpdateLocks();
  void DropLadder();
  static void Write(EndlessStairsProgressContainer& ladder);

  bool stairsActive = false;
  Logic::Global::GameTasks::GameTaskFactory taskFactory{this};
  std::optional<EndlessStairsProgressContainer> progressContainer;
  std::optional<OneStairProgressContainer> previousDayTask;  // of a run that has outlasted its day
  // Set when the day turns during a run, and cleared by EndlessModeCompleted or DropLadder.
  bool waitForGameCompletion = false;
  // The save that is waiting, if there is one; OnPause writes at once in its stead.
  Tween progressSaveTween;
};
