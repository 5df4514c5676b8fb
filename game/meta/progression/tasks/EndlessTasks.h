/*
 * Tasks fed by the static events of EndlessAccessModule instead of the event hub. AEndlessTask
 * subscribes in its constructor and unsubscribes in Dispose, which the destructor also runs, so a
 * task listens from its making until the first of the two. The subclasses choose the event and
 * turn its argument into progress.
 */
#pragma once
#include "game/meta/progression/tasks/AGameTask.h"
#include "game/modes/endless/EndlessAccessModule.h"

namespace Logic::Global::GameTasks {

// A task that hears one event of the endless mode.
template <class... Arguments>
class AEndlessTask : public AGameTask {
 public:
  AEndlessTask(GameTaskType taskType, Event<Arguments...>& heard) : AGameTask(taskType), heard(heard) {
    heard.Add(this, &AEndlessTask::Hear);
  }
  // The event holds this object's address, and a copy would never have been added to it.
  AEndlessTask(const AEndlessTask&) = delete;
  ~AEndlessTask() override { AEndlessTask::Dispose(); }

  void Dispose() override {
    // This runs again from the destructor after an explicit Dispose, so removing twice has to stay
    // harmless.
    heard.Remove(this, &AEndlessTask::Hear);
    AGameTask::Dispose();
  }

 private:
  virtual void Hear(Arguments...) = 0;

  Event<Arguments...>& heard;
};

class EndlessWaveCompleteTask : public AEndlessTask<int> {
 public:
  EndlessWaveCompleteTask() : AEndlessTask(GameTaskType::EndlessWaveComplete, EndlessAccessModule::onWaveCompleted) {}

 private:
  void Hear(int) override { TaskProgress(1); }
};

class EndlessWaveReachTask : public AEndlessTask<int> {
 public:
  EndlessWaveReachTask() : AEndlessTask(GameTaskType::EndlessWaveReach, EndlessAccessModule::onWaveCompleted) {}
  // With the current index at 7, a target of 7 is refused and 8 is accepted.
  static bool CanAssign(int withValue) { return EndlessAccessModule::CurrentWaveIndex() < withValue; }

 private:
  // Hands over the index reached, not a step. The module stores the new index before it raises the
  // event, so this reads the new one.
  void Hear(int) override { TaskProgressOverride(EndlessAccessModule::CurrentWaveIndex()); }
};

class TicketSpendTask : public AEndlessTask<int> {
 public:
  TicketSpendTask() : AEndlessTask(GameTaskType::TicketSpend, EndlessAccessModule::onTicketUsed) {}

 private:
  void Hear(int count) override { TaskProgress(count); }
};

}  // namespace Logic::Global::GameTasks
