/*
 * Turns a multikill into gold: while enabled it listens for the event, looks up the reward for the
 * number of enemies, and pays it as gold for kills.
 */
#include "game/modes/tank/level/TankModeMultikillHandler.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/level/statistics/LevelGold.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

void TankModeMultikillHandler::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_MULTIKILL_HAPPENED, this, &Self::OnMultikillHappened);
}

void TankModeMultikillHandler::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_MULTIKILL_HAPPENED, this, &Self::OnMultikillHappened);
}

void TankModeMultikillHandler::OnMultikillHappened(const Hashtable& args) {
  // The lookup starts at two enemies: an amount of 2 asks for 0, and 3 asks for 1. An event
  // without an amount pays nothing.
  if (args.Has("amount"))
    LevelGold::PayForKill(TankModeManager::MainModel()->GetMultikillCoinsReward(args.Get<int>("amount") - 2));
}
