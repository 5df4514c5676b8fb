/*
 * Copies the event's progress between the live models and plain records that a saved game can
 * carry. CollectData fills a record from the models, and OverwriteData puts it back into them.
 */
#include "game/meta/progression/event/EventsSaveGameContainer.h"

#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/menu/ChristmasMenuDirigable.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameEvents {
namespace {
// The airship asks only whether its keys exist, so a 0 must not be written.
void RestoreAirshipFlag(const std::string& key, int value) { value ? Saved::SetInt(key, value) : Saved::Remove(key); }
}  // namespace

void EventsSaveGameContainer::CollectData() {
  amountArtefacts = GameEventsManager::ArtifacsModel()->GetAmountArtifacts();
}

void EventsSaveGameContainer::OverwriteData() const {
  GameEventsManager::ArtifacsModel()->SetArtifacts(amountArtefacts);
}

void ChristmasEventSaveGameContainer::CollectData() {
  lastOpenedLevel = GameEventsManager::LevelsModel()->LastOpenedLevel();
  levelStatistics = GameEventsManager::LevelsModel()->GetAllLevelStatistics();
  presentsStatus = GameEventsManager::PresentsModel()->GetAllPresentsIsOpenedData();
  // These two live in storage under the airship's own keys, not in a model.
  isFirstDirigableAway = Saved::GetInt(ChristmasMenuDirigable::c_FirstAwayKey);
  isFirstDirigableShow = Saved::GetInt(ChristmasMenuDirigable::c_FirstShowKey);
}

void ChristmasEventSaveGameContainer::OverwriteData() const {
  GameEventLevelModel& levels = *GameEventsManager::LevelsModel();
  GameEventPresentsModel& presents = *GameEventsManager::PresentsModel();
  // SetLastLevel saves at once and refuses an index outside the event's levels, in which case the
  // old one stays.
  levels.SetLastLevel(lastOpenedLevel);
  levels.SetLevelStatistics(levelStatistics);
  presents.SetAllPresentsIsOpened(presentsStatus);
  // Saving comes after the values are set, so storage gets the restored state and not the former
  // one.
  levels.SaveAllData();
  presents.SaveAllPresentsIsOpened();
  RestoreAirshipFlag(ChristmasMenuDirigable::c_FirstAwayKey, isFirstDirigableAway);
  RestoreAirshipFlag(ChristmasMenuDirigable::c_FirstShowKey, isFirstDirigableShow);
}
}  // namespace Logic::Global::GameEvents
