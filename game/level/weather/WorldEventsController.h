#pragma once
#include "game/level/weather/WorldEvent.h"

namespace Logic::Global::WorldEvents {

// Tells the events of the level scene which level is played.
class WorldEventsController : public Component {
 public:
  Ref<WorldEvent> earthquakeWorldEvent, fogWorldEvent, thunderWorldEvent;
  FIELDS(WorldEventsController, Component, earthquakeWorldEvent, fogWorldEvent, thunderWorldEvent)

  void InitializeEvents();

  void OnStart() override;

 private:
  Ref<LevelData> currentLevelData;
};

}  // namespace Logic::Global::WorldEvents
