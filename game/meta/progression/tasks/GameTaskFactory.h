#pragma once
#include "game/meta/progression/tasks/AGameTask.h"
#include "game/meta/progression/tasks/GameTaskDataLoader.h"

namespace Logic::Global::GameTasks {

// Makes the tasks of one owner.
class GameTaskFactory {
 public:
  explicit GameTaskFactory(ITaskManager* taskManager) : taskManager(taskManager) {}

  // Null for what is no kind of task.
  std::unique_ptr<AGameTask> Create(GameTaskType taskType, int targetValue) const;
  bool CanAssign(GameTaskType taskType, GameTaskVisibility visibility, int targetValue) const;
  // One that listens again, with the numbers of one that was saved.
  std::unique_ptr<AGameTask> ConvertAfterSave(AGameTask& task) const;

 private:
  ITaskManager* taskManager;
};

}  // namespace Logic::Global::GameTasks
