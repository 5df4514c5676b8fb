#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/level/MapIslandData.h"

// Knows the islands of all maps.
// Least form: their list, as content gives it.
class MapIslandContainer : public Singleton<MapIslandContainer> {
 public:
  std::vector<Ref<MapIslandData>> allIslands;
  Ref<MapIslandData> summer, winter, desert, tankSummer;
  FIELDS(MapIslandContainer, Singleton, allIslands, summer, winter, desert, tankSummer)

  std::vector<Ref<MapIslandData>> GetIslandsForCompany(IslandCompany company) const {
    std::vector<Ref<MapIslandData>> islands = allIslands;
    std::erase_if(islands, [=](Ref<MapIslandData> island) { return island->company != company; });
    return islands;
  }
};
