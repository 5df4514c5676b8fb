#pragma once
#include "game/meta/map/MainMapController.h"

namespace Logic::Global::GameMode {
// The map that shows the tank's island, wherever the player comes from.
class TankModeMainMapController : public MainMapController {
  FIELDS(TankModeMainMapController, MainMapController)

 public:
  std::vector<Ref<EpisodeContainer>> AllSpawnedEpisodes() const { return allSpawnedEpisodes; }
  void SpawnSeasonEpisodes(Ref<MapIslandData> target) override;

  void OnEnabled() override {}
  void OnStart() override;
  void OnDisabled() override {}
};
}  // namespace Logic::Global::GameMode
