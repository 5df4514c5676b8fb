/*
 * Opens the tank's island as soon as the scene starts and builds its strip with the helpers of the
 * base class. OnStart enters the island first and has the camera work out its bounds after that.
 * SpawnSeasonEpisodes then decides how many episodes stand there and whether another island may
 * follow.
 */
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/strip/MainMapLoadNewLevelPlate.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace Logic::Global::GameMode {
// The map that shows the tank's island, wherever the player comes from.
class TankModeMainMapController : public MainMapController {
  FIELDS(TankModeMainMapController, MainMapController)

 public:
  std::vector<Ref<EpisodeContainer>> AllSpawnedEpisodes() const { return allSpawnedEpisodes; }
  void SpawnSeasonEpisodes(Ref<MapIslandData> target) override;

  // Empty on purpose of the override: the base's OnEnabled does not run here, and OnDisabled below
  // is emptied to match.
  void OnEnabled() override {}
  void OnStart() override;
  void OnDisabled() override {}
};

void TankModeMainMapController::OnStart() {
  MainMapController::OnStart();
  HideIslands();
  ForceEnterInEpisodes(MapIslandContainer::Instance().tankSummer);
  MainMapCameraController::instance->CalculateEpisodeBounds();
  MainMapCameraController::instance->CheckBounds();
}

void TankModeMainMapController::SpawnSeasonEpisodes(Ref<MapIslandData> target) {
  // The smaller count wins: an island of 6 episodes of which 4 have levels shows 1 to 4.
  int count = std::min(target->AmountEpisodes(), EpisodesWithLevels(IslandCompany::Tank));
  SpawnEpisodes(EpisodePath(IslandCompany::Tank), 1, count);
  // Asks CurrentIsland(), not target, so the current island must be set before this runs.
  Ref<MapIslandData> next = CurrentIsland()->GetRelatedIslandWithThis();
  NextSeasonAvailable = AssetBundleManager::Instance().CheckFullIndicator(next) && count < targetEpisodeCount;
  loadNewLevelPlate->SetLoadNewLevelPlateSprite(target);
  InitEpisodes(target);
}

}  // namespace Logic::Global::GameMode
