/*
 * Saves the game when a multiplayer match ends or the coins for a finished game arrive, provided
 * autosave is switched on. The handlers are added on enabling and must be removed in the same
 * pairs on disabling.
 */
#include "game/services/saves/AutosavegameManager.h"

#include "game/core/events/EventManager.h"
#include "game/services/saves/SavegameManager.h"

void AutosavegameManager::SaveGame() {
  if (IsAutoSaveEnabled()) Model::SavegameManager::Instance().SaveGameData(nullptr);
}

void AutosavegameManager::OnEnabled() {
  EventManager::gameEnded.Add(this, &AutosavegameManager::OnGameEnded);
  EventManager::mpGameOver.Add(this, &AutosavegameManager::OnMultiplayerGameEnded);
  EventManager::endGameReceivedCoins.Add(this, &AutosavegameManager::SaveGame);
}

void AutosavegameManager::OnDisabled() {
  EventManager::gameEnded.Remove(this, &AutosavegameManager::OnGameEnded);
  EventManager::mpGameOver.Remove(this, &AutosavegameManager::OnMultiplayerGameEnded);
  EventManager::endGameReceivedCoins.Remove(this, &AutosavegameManager::SaveGame);
}
