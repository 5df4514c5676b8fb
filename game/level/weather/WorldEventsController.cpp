#include "game/level/weather/WorldEventsController.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/level/LevelData.h"

namespace Logic::Global::WorldEvents {

void WorldEventsController::OnStart() {
  if (!IsActiveScene(SceneIndex::LevelScene)) return;
  currentLevelData = InitController::instance->LoadLevelData();
  InitializeEvents();
}

void WorldEventsController::InitializeEvents() {
  for (Ref<WorldEvent> event : {earthquakeWorldEvent, fogWorldEvent, thunderWorldEvent})
    event->InitializeInLevel(currentLevelData);
}

}  // namespace Logic::Global::WorldEvents
