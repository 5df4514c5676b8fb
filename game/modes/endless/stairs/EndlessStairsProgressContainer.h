/*
 * Defines what is kept of a day's stairs, in memory and in the file. Each stair has a live task,
 * which changes during play, and a plain record of its numbers, which is what gets stored.
 * PrepareForSave copies the first into the second before a write, and ConvertAfterSave rebuilds
 * the task after a read. Between the two the record may lag behind the task, so the getters ask
 * the task.
 */
#pragma once
#include <array>
#include <memory>

#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/meta/progression/tasks/AGameTask.h"
#include "game/meta/progression/tasks/GameTaskFactory.h"
#include "game/modes/endless/stairs/BoosterScope.h"

// A task as the file of the stairs keeps it.
struct SavedStairTask {
  GameTaskType taskType = GameTaskType::None;
  // Completion is kept as 0 or 1, and only 1 restores a completed task.
  int currentValue = 0, targetValue = 0, isCompleted = 0;
  RECORD_AS("tt, cv, tv, ic", taskType, currentValue, targetValue, isCompleted)
};

// One stair: a task, and the booster that it earns.
class OneStairProgressContainer {
 public:
  using AGameTask = Logic::Global::GameTasks::AGameTask;
  // Lists the saved record and not the live task, so a write without PrepareForSave would store
  // old numbers.
  RECORD_AS("t, ir, er, br, sc", savedTask, isRewardReceived, etherReward, rewardBoosterId, rewardScopes)

  std::shared_ptr<AGameTask> Task() const { return task; }
  GameTaskType TaskType() const { return task ? task->TaskType() : GameTaskType::None; }
  int TargetValue() const { return task ? task->TargetValue() : 0; }
  int CurrentValue() const { return task ? task->CurrentValue() : 0; }
  // False without a task, so a blank stair is never paid.
  bool IsCompleted() const { return task && task->IsCompleted(); }
  bool IsRewardReceived() const { return isRewardReceived; }
  BoosterId RewardBoosterId() const { return rewardBoosterId; }
  const std::vector<BoosterScope>& RewardScopes() const { return rewardScopes; }

  // Doesn't dispose of the task it replaces, which lets a caller keep that task alive elsewhere;
  // otherwise call Dispose or Renew first.
  void SetTask(std::shared_ptr<AGameTask> newTask) { task = std::move(newTask); }
  void SetReward(int ether, BoosterId boosterId, std::vector<BoosterScope> scopes);
  void RewardReceived() { isRewardReceived = true; }
  void SetLockState(bool state);
  void PrepareForSave() { savedTask = {TaskType(), CurrentValue(), TargetValue(), IsCompleted()}; }
  void ConvertAfterSave(const Logic::Global::GameTasks::GameTaskFactory& factory);
  void Dispose();

 private:
  std::shared_ptr<AGameTask> task;  // its card shows it too
  SavedStairTask savedTask;
  // Kept in the file so that a completed stair doesn't pay again after a restart; SetReward clears
  // it for the new reward.
  bool isRewardReceived = false;
  int etherReward = 0;
  BoosterId rewardBoosterId = BoosterId::Missing;
  std::vector<BoosterScope> rewardScopes;
};

// One day's five stairs. Only the one above the last completed advances.
class EndlessStairsProgressContainer {
 public:
  static constexpr int stairCount = 5;
  // The locks aren't among the stored values, and have to be worked out again after a load.
  RECORD_AS("d, c", generationDate, containers)

  EndlessStairsProgressContainer() = default;
  explicit EndlessStairsProgressContainer(std::string date) : generationDate(std::move(date)), containers(stairCount) {}

  const std::string& GenerationDate() const { return generationDate; }
  int Count() const { return static_cast<int>(containers.size()); }
  // Throws on an index outside the ladder.
  OneStairProgressContainer& operator[](int index) { return containers.at(index); }
  auto begin() { return containers.begin(); }
  auto end() { return containers.end(); }
  OneStairProgressContainer* FirstOpen();  // null when all are completed
  bool Contains(BoosterId boosterId) const;

  void Renew(std::string date);  // without tasks; the old rewards stay until they are replaced
  void ForceLock();
  void RecheckLockState();
  void ConvertAfterSave(const Logic::Global::GameTasks::GameTaskFactory& factory);

 private:
  std::string generationDate;
  std::vector<OneStairProgressContainer> containers;
};
