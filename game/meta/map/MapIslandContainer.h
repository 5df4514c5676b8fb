#pragma once
#include "game/core/util/Singleton.h"

class MapIslandData;

// Knows the islands of all maps.
// Least form: their list, as content gives it.
class MapIslandContainer : public Singleton<MapIslandContainer> {
 public:
  std::vector<Ref<MapIslandData>> allIslands;
  Ref<MapIslandData> summer, winter, desert, tankSummer;
  FIELDS(MapIslandContainer, Singleton, allIslands, summer, winter, desert, tankSummer)
};
