/*
 * Ties the gameEnded subscription to the object's lifetime: construction adds it and destruction
 * removes it, so no event reaches a destroyed object.
 */
#include "game/modes/tankworld/models/framework/GameModeAnalytics.h"

#include "game/core/events/EventManager.h"

namespace Logic::Global::GameMode {
void GameModeAnalytics::Initialize() { EventManager::gameEnded.Add(this, &GameModeAnalytics::OnGameEnded); }
GameModeAnalytics::~GameModeAnalytics() { EventManager::gameEnded.Remove(this, &GameModeAnalytics::OnGameEnded); }
}  // namespace Logic::Global::GameMode
