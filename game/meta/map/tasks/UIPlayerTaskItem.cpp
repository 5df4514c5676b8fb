/*
 * Fills one row from the task at an index in the shared pool: description, progress text, bar and
 * mark.
 */
#include "game/meta/map/tasks/UIPlayerTaskItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void UIPlayerTaskItem::SetTask(int index) {
  PlayerTasksManager& tasks = PlayerTasksManager::Instance();
  const PlayerTasksManager::Pool* pool = tasks.PlayerTasksPool();
  if (!pool || index >= std::ssize(*pool)) return;
  const PlayerTasksContainer& task = (*pool)[index];

  std::string description = LocalizationManager::GetTextByKey(task.firstLocallocalizationKey);
  // Every % becomes the target, so "Win % levels" with 5 reads "Win 5 levels". The loop ends
  // because a number never contains a %.
  for (size_t place; (place = description.find('%')) != std::string::npos;)
    description.replace(place, 1, std::to_string(task.value));
  taskDescriptionText->text = description;

  // The target of this one is the number of a day, reached in a single step.
  bool isOneStep = task.isHardTask && task.hardPlayerTasksType == HardPlayerTasksType::WinLevel;
  // With a target of day 12 and no progress, the row reads 0 / 1 instead of 0 / 12.
  auto steps = [=](int value) { return isOneStep ? std::clamp(value, 0, 1) : value; };
  // min caps an overshoot: 7 of 5 shows as 5 / 5.
  taskProgressText->text =
      Format("{0} / {1}", std::min(steps(task.value), steps(task.currentValue)), steps(task.value));

  progressBarImage->fill = tasks.GetPlayerTaskValue(index);
  isTaskDone = progressBarImage->fill >= 1;
  mark->SetActive(isTaskDone);
  if (!isTaskDone) taskProgressText->object.SetActive(true);
}
