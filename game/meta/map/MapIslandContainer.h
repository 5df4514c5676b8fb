#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/level/MapIslandData.h"

// Knows the islands of all maps, and which of them holds a level.
class MapIslandContainer : public Singleton<MapIslandContainer> {
 public:
  Ref<MapIslandData> summer, autumn, winter, spring, desert, newSeason, tankSummer, event;  // any may be absent
  FIELDS(MapIslandContainer, Singleton, summer, autumn, winter, spring, desert, newSeason, tankSummer, event)

  std::vector<Ref<MapIslandData>> allIslands;  // those that there are, in that order

  Ref<MapIslandData> GetIslandByLevelId(int index, IslandCompany company) const;  // summer, if no installed one has it
  Ref<MapIslandData> GetIslandByBonusLevelId(int index, IslandCompany company) const;  // an episode has one such level
  std::vector<Ref<MapIslandData>> GetIslandsForCompany(IslandCompany company) const;

 protected:
  void Initialize() override;
};
