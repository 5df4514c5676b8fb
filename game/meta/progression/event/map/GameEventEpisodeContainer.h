#pragma once
#include "game/meta/map/EpisodeContainer.h"

namespace Logic::Global::GameEvents {
class PresentBoxOnMap;

// One episode of the event's map, with the presents that lie on it.
class GameEventEpisodeContainer : public EpisodeContainer {
 public:
  std::vector<Ref<PresentBoxOnMap>> listOfPresents;
  FIELDS(GameEventEpisodeContainer, EpisodeContainer, listOfPresents)
};
}  // namespace Logic::Global::GameEvents
