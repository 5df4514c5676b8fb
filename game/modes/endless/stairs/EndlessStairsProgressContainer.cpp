/*
 * Carries out the changes to single stairs and to the ladder as a whole. After a load,
 * ConvertAfterSave turns the saved numbers into live tasks, which the locks and the completion
 * checks then work on. Stairs without a task are tolerated throughout: they count as not
 * completed, and locking them does nothing.
 */
#include "game/modes/endless/stairs/EndlessStairsProgressContainer.h"

using Logic::Global::GameTasks::GameTaskFactory;

void OneStairProgressContainer::SetReward(int ether, BoosterId boosterId, std::vector<BoosterScope> scopes) {
  etherReward = ether;
  rewardBoosterId = boosterId;
  rewardScopes = std::move(scopes);
  isRewardReceived = false;
}

void OneStairProgressContainer::SetLockState(bool state) {
  if (task) task->SetLockState(state);
}

void OneStairProgressContainer::ConvertAfterSave(const GameTaskFactory& factory) {
  // A plain task serves as the carrier of the saved numbers; the factory builds the live one from
  // it.
  AGameTask numbers(savedTask.taskType);
  numbers.SetTargetValue(savedTask.targetValue).TaskProgress(savedTask.currentValue);
  if (savedTask.isCompleted == 1) numbers.ForceCompleteTask();
  task = factory.ConvertAfterSave(numbers);
}

void OneStairProgressContainer::Dispose() {
  // The member is emptied before Dispose runs, so code reached from there finds no task, and a
  // second call does nothing.
  if (task) std::exchange(task, nullptr)->Dispose();
}

OneStairProgressContainer* EndlessStairsProgressContainer::FirstOpen() {
  auto open = std::ranges::find(containers, false, &OneStairProgressContainer::IsCompleted);
  return open == containers.end() ? nullptr : &*open;
}

bool EndlessStairsProgressContainer::Contains(BoosterId boosterId) const {
  return std::ranges::count(containers, boosterId, &OneStairProgressContainer::RewardBoosterId) > 0;
}

void EndlessStairsProgressContainer::Renew(std::string date) {
  generationDate = std::move(date);
  for (OneStairProgressContainer& stair : containers) stair.Dispose();
}

void EndlessStairsProgressContainer::ForceLock() {
  for (OneStairProgressContainer& stair : containers) stair.SetLockState(true);
}

void EndlessStairsProgressContainer::RecheckLockState() {
  // Walks down from the top to the highest completed stair. With 0 and 1 completed, next falls
  // from 5 to 2 and only stair 2 is unlocked; with none completed it falls to 0.
  int next = Count();
  while (next > 0 && !containers[next - 1].IsCompleted()) next--;
  // The last stair is completed, so there is none to open and the locks stay as they are.
  if (next == Count()) return;
  for (int i = 0; i < Count(); i++) containers[i].SetLockState(i != next);
}

void EndlessStairsProgressContainer::ConvertAfterSave(const GameTaskFactory& factory) {
  for (OneStairProgressContainer& stair : containers) stair.ConvertAfterSave(factory);
}
