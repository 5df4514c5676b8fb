/*
 * Raises numbered events under a catch that logs a listener's exception, and announces the end of
 * a game.
 */
#include "game/core/events/EventManager.h"

#include "game/core/util/Logger.h"

void EventManager::TriggerEvent(GameEventType type, const Hashtable& message) {
  if (!instance) return;
  try {
    instance->ListenersOf(type)(message);
  } catch (const std::exception& exception) {
    Dev::Logger::LogException(exception);
  }
}

void EventManager::EndGame(bool isWin) {
  // Goes first, so its listeners run before slow motion is told to stop.
  gameEnded(isWin);
  disableSlowmoAtSceneChange();
}
