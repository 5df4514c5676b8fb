#pragma once
#include "game/meta/map/MainMapController.h"
#include "game/meta/progression/event/map/GameEventEpisodeContainer.h"

namespace Logic::Global::GameEvents {
// The map of the event: its one island, with an episode for every ten levels.
class GameEventMainMapController : public MainMapController {
  FIELDS(GameEventMainMapController, MainMapController)

 public:
  std::vector<Ref<GameEventEpisodeContainer>> AllSpawnedEpisodes() const;
  void SpawnSeasonEpisodes(Ref<MapIslandData> targetSeason) override;

  // No bundle changes this island, and the campaign's map must not remember it.
  void OnEnabled() override {}
  void OnStart() override;
  void OnDisabled() override {}
};
}  // namespace Logic::Global::GameEvents
