/*
 * Sends the state under the key "puzzleState", where listeners can find it.
 */
#include "game/meta/progression/secret/PuzzleState.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"

void AnnouncePuzzle(PuzzleState state) {
  EventManager::TriggerEvent(GameEventType::ON_PUZZLE_SCROLL, {{"puzzleState", state}});
}
