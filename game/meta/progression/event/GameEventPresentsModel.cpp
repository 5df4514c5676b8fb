/*
 * Gives the storage prefix for the presents' states, which starts with the mode's name.
 */
#include "game/meta/progression/event/GameEventPresentsModel.h"

#include "game/meta/progression/event/GameEventsManager.h"

namespace Logic::Global::GameEvents {
std::string GameEventPresentsModel::PresentsStatusSaveString() {
  return GameEventsManager::ModeName() + "PresentStatus_";
}
}  // namespace Logic::Global::GameEvents
