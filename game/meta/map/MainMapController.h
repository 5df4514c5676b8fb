#pragma once
#include "game/data/records/level/IslandCompany.h"
#include "runtime/object/Component.h"

class MapIslandData;

// Least form: there is no map yet.
class MainMapController : public Component {
  FIELDS(MainMapController, Component)

 public:
  INNER_ENUM(MapState, ISLANDS, EPISODES, TRANSITION_EPISODES, TRANSITION_ISLANDS)

  static inline Ref<MainMapController> instance;

  MapState CurrentMapState() const { return MapState::EPISODES; }
  IslandCompany CurrentCompany() const { return IslandCompany::Default; }
  Ref<MapIslandData> CurrentIsland() const { return nullptr; }
  static inline MapState lastMapState = MapState::ISLANDS;
};
