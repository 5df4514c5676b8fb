#pragma once
#include "game/data/records/GameTaskType.h"
#include "runtime/object/Event.h"
#include "runtime/object/Fields.h"

namespace Logic::Global::GameTasks {

class AGameTask;

// Whoever keeps a list of tasks.
class ITaskManager {
 public:
  virtual ~ITaskManager() = default;
  virtual void TaskCompleted(AGameTask& task) = 0;
  virtual void TaskStatusChanged(AGameTask& task) = 0;
  // True, with its factor, when progress is boosted.
  virtual bool HaveActiveBooster(float& boosterValue) = 0;
};

// A counter with a target. Each kind advances by itself, from its construction until it is disposed or ends; this base
// alone is a task as it is saved.
class AGameTask {
 public:
  Event<> progressChanged, taskCompleted;

  explicit AGameTask(GameTaskType taskType = GameTaskType::None) : taskType(taskType) {}
  virtual ~AGameTask() = default;
  RECORD(taskType, currentValue, targetValue, isCompleted)

  GameTaskType TaskType() const { return taskType; }
  int CurrentValue() const { return currentValue; }
  int TargetValue() const { return targetValue; }
  bool IsCompleted() const { return isCompleted == 1; }
  bool IsLocked() const { return isLocked; }  // it ignores all progress
  float GetTaskProgress() const { return static_cast<float>(currentValue) / static_cast<float>(targetValue); }
  virtual std::string ToString() const;

  AGameTask& SetTaskManager(ITaskManager* manager);
  AGameTask& SetTargetValue(int value);
  AGameTask& SetLockState(bool locked);
  // Its numbers, not its lock.
  virtual AGameTask& Copy(const AGameTask& other);

  void TaskProgress(int value);
  void TaskProgressOverride(int newValue);
  void TaskCompleted();
  void ForceCompleteTask();  // nobody is told
  virtual void Dispose() { taskManager = nullptr; }

  // Whether a task with this target may be offered. Kinds that have a rule hide it.
  static bool CanAssign(int /*withValue*/) { return true; }

 protected:
  static bool IsCastleFight();

 private:
  bool Takes(int value) const { return !isLocked && !IsCompleted() && value >= 1; }
  void SetCurrentValue(int value);

  GameTaskType taskType;
  int currentValue = 0, targetValue = 0;
  int isCompleted = 0;
  bool isLocked = false;
  ITaskManager* taskManager = nullptr;
};

}  // namespace Logic::Global::GameTasks
