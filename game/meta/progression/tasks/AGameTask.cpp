/*
 * Moves a task's counter and reports it. Accepted progress is stored, told to the manager and then
 * to the listeners, and completes the task once the target is reached.
 */
#include "game/meta/progression/tasks/AGameTask.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameTasks {

std::string AGameTask::ToString() const {
  return FormatFixed("{0} \t {1} \t {2} \t {3}", taskType, currentValue, targetValue, isCompleted);
}

AGameTask& AGameTask::SetTaskManager(ITaskManager* manager) {
  taskManager = manager;
  return *this;
}

AGameTask& AGameTask::SetTargetValue(int value) {
  targetValue = value;
  return *this;
}

AGameTask& AGameTask::SetLockState(bool locked) {
  isLocked = locked;
  return *this;
}

// Type, manager and lock stay as they are, and nobody is notified.
AGameTask& AGameTask::Copy(const AGameTask& other) {
  currentValue = other.currentValue;
  targetValue = other.targetValue;
  isCompleted = other.isCompleted;
  return *this;
}

void AGameTask::TaskProgress(int value) {
  if (!Takes(value) || WeaponTestDriveManager::IsInTestDrive()) return;
  // The boost applies to the step, not the total: a factor of 2 turns 3 into 6.
  if (float booster = 1; taskManager && taskManager->HaveActiveBooster(booster))
    value = RoundToInt(booster * static_cast<float>(value));
  SetCurrentValue(currentValue + value);
}

void AGameTask::TaskProgressOverride(int newValue) {
  if (Takes(newValue)) SetCurrentValue(newValue);
}

// The value is stored before anyone is told, and it may pass the target: 9 + 3 with a target of 10
// stays 12.
void AGameTask::SetCurrentValue(int value) {
  currentValue = value;
  if (taskManager) taskManager->TaskStatusChanged(*this);
  progressChanged();
  if (currentValue >= targetValue) TaskCompleted();
}

void AGameTask::TaskCompleted() {
  if (isLocked || IsCompleted()) return;
  // Marked before the calls, so a listener that calls back cannot complete it twice.
  isCompleted = 1;
  if (taskManager) taskManager->TaskCompleted(*this);
  taskCompleted();
}

void AGameTask::ForceCompleteTask() {
  if (IsCompleted()) return;
  isCompleted = 1;
  currentValue = targetValue;
}

bool AGameTask::IsCastleFight() { return Helper::IsActiveScene({SceneIndex::LevelScene, SceneIndex::SingleScene}); }

}  // namespace Logic::Global::GameTasks
