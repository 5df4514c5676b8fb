#pragma once
#include "game/core/events/EventManager.h"
#include "game/meta/progression/tasks/AGameTask.h"

namespace Logic::Global::GameTasks {

// A task that hears one event of the hub for as long as it is open.
class AHubTask : public AGameTask {
 public:
  AHubTask(GameTaskType taskType, GameEventType heard) : AGameTask(taskType), heard(heard) {
    EventManager::AddListener(heard, this, &AHubTask::OnEvent);
  }
  AHubTask(const AHubTask&) = delete;
  ~AHubTask() override { AHubTask::Dispose(); }

  void Dispose() override {
    EventManager::RemoveListener(heard, this, &AHubTask::OnEvent);
    AGameTask::Dispose();
  }

 protected:
  virtual void Hear(const Hashtable& payload) = 0;

 private:
  void OnEvent(const Hashtable& payload) {
    if (!IsCompleted()) Hear(payload);
  }

  GameEventType heard;
};

}  // namespace Logic::Global::GameTasks
