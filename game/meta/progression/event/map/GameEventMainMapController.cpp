/*
 * Builds the event's map on the shared map controller, using only the event's island. Episodes are
 * spawned as far as their bundles are loaded, and at start that island is entered and the camera
 * fitted to it.
 */
#include "game/meta/progression/event/map/GameEventMainMapController.h"

#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/strip/MainMapLoadNewLevelPlate.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace Logic::Global::GameEvents {
void GameEventMainMapController::OnStart() {
  HideIslands();
  ForceEnterInEpisodes(MapIslandContainer::Instance().event);
  // The bounds depend on the episodes entered above, and the check needs the new bounds, so this
  // order matters.
  MainMapCameraController::instance->CalculateEpisodeBounds();
  MainMapCameraController::instance->CheckBounds();
}

void GameEventMainMapController::SpawnSeasonEpisodes(Ref<MapIslandData> targetSeason) {
  const AssetBundleManager& bundles = AssetBundleManager::Instance();
  int count = bundles.GetLoadedEpisodesCount(targetSeason);
  SpawnEpisodes("Prefabs/EventMap/" + GameEventsManager::ModeName() + "Episodes/Episode_", 1, count);
  // Both must hold: with the indicator set, 3 loaded episodes of 5 give true, and 5 of 5 give
  // false.
  NextSeasonAvailable = bundles.CheckFullIndicator(MapIslandContainer::Instance().event) && count < targetEpisodeCount;
  loadNewLevelPlate->SetLoadNewLevelPlateSprite(targetSeason);
  InitEpisodes(targetSeason);
}

std::vector<Ref<GameEventEpisodeContainer>> GameEventMainMapController::AllSpawnedEpisodes() const {
  std::vector<Ref<GameEventEpisodeContainer>> episodes;
  // Episodes of another type are left out without notice, so this list can be shorter than the
  // base's.
  for (Ref<EpisodeContainer> episode : allSpawnedEpisodes)
    if (auto ofEvent = RefAs<GameEventEpisodeContainer>(episode)) episodes.push_back(ofEvent);
  return episodes;
}
}  // namespace Logic::Global::GameEvents
