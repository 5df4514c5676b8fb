/*
 * Passes progress on in two ways: as an event carrying the task and its value, and to the sign-in
 * tip, which is skipped while there is no saved-game service.
 */
#include "game/data/progress/WinReports.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/services/saves/PlayService_SavedGame.h"

void TellTaskProgress(GameTaskType task, int value) {
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", task}, {"value", value}});
}

void TellSignInTipOfProgress() {
  if (PlayService_SavedGame::instance) PlayService_SavedGame::instance->tipData.LevelProgress();
}
