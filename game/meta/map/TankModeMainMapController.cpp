#include "game/meta/map/TankModeMainMapController.h"

#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/strip/MainMapLoadNewLevelPlate.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace Logic::Global::GameMode {

void TankModeMainMapController::OnStart() {
  MainMapController::OnStart();
  HideIslands();
  ForceEnterInEpisodes(MapIslandContainer::Instance().tankSummer);
  MainMapCameraController::instance->CalculateEpisodeBounds();
  MainMapCameraController::instance->CheckBounds();
}

void TankModeMainMapController::SpawnSeasonEpisodes(Ref<MapIslandData> target) {
  int count = std::min(target->AmountEpisodes(), EpisodesWithLevels(IslandCompany::Tank));
  SpawnEpisodes(EpisodePath(IslandCompany::Tank), 1, count);
  Ref<MapIslandData> next = CurrentIsland()->GetRelatedIslandWithThis();
  NextSeasonAvailable = AssetBundleManager::Instance().CheckFullIndicator(next) && count < targetEpisodeCount;
  loadNewLevelPlate->SetLoadNewLevelPlateSprite(target);
  InitEpisodes(target);
}

}  // namespace Logic::Global::GameMode
