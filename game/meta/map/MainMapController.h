#pragma once
#include "runtime/object/Component.h"

ENUM(MapState, EPISODES = 1)

// Least form: there is no map yet.
class MainMapController : public Component {
  FIELDS(MainMapController, Component)

 public:
static inline Ref<MainMapController> instance;

MapState CurrentMapState() const { return MapState::EPISODES; }
};
