#pragma once
#include "game/core/util/Singleton.h"

class MapIslandData;

// Knows the islands of all maps.
// Least form: their list, as content gives it.
class MapIslandContainer : public Singleton<MapIslandContainer> {
 public:
  std::vector<Ref<MapIslandData>> allIslands;
  FIELDS(MapIslandContainer, Singleton, allIslands)
};
