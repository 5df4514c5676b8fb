/*
 * Picks the event's episodes out of the ordinary map's list, keeping their order.
 */
#pragma once
#include "game/core/util/RefAs.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/progression/event/GameEventEpisodeContainer.h"

namespace Logic::Global::GameEvents {
// Least form: an ordinary map that names its episodes.
class GameEventMainMapController : public MainMapController {
  FIELDS(GameEventMainMapController, MainMapController)

 public:
  std::vector<Ref<GameEventEpisodeContainer>> AllSpawnedEpisodes() const {
    std::vector<Ref<GameEventEpisodeContainer>> episodes;
    // An episode of another type is left out, so positions in the result need not match those in
    // allSpawnedEpisodes.
    for (Ref<EpisodeContainer> episode : allSpawnedEpisodes)
      if (auto ofEvent = RefAs<GameEventEpisodeContainer>(episode)) episodes.push_back(ofEvent);
    return episodes;
  }
};
}  // namespace Logic::Global::GameEvents
