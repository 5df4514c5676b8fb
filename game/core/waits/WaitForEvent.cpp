/*
 * Ends the wait when a tutorial event arrives whose "type" text equals the awaited name.
 */
#include "game/core/waits/WaitForEvent.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"

namespace Extensions::CustomYieldInstructions {

void WaitForEvent::Dispose() {
  RemoveListeners();
  eventName.clear();
}

bool WaitForEvent::AddListeners() {
  // With no name nothing is registered, and the false return makes Reset leave the wait already
  // over.
  if (eventName.empty()) return false;
  EventManager::AddListener(GameEventType::ON_TUTORIAL_EVENT, this, &WaitForEvent::OnTutorialEvent);
  return true;
}

void WaitForEvent::RemoveListeners() {
  EventManager::RemoveListener(GameEventType::ON_TUTORIAL_EVENT, this, &WaitForEvent::OnTutorialEvent);
}

void WaitForEvent::OnTutorialEvent(const Hashtable& payload) {
  if (payload.Get<std::string>("type") == eventName) End();
}

}  // namespace Extensions::CustomYieldInstructions
