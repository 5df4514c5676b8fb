/*
 * At the start of the level scene, loads the level's data and hands one and the same reference to
 * three weather events, which take it from there.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/level/LevelData.h"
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

void WorldEventsController::OnStart() {
  // In another scene nothing is loaded, and the events get no level from here.
  if (!IsActiveScene(SceneIndex::LevelScene)) return;
  currentLevelData = InitController::instance->LoadLevelData();
  InitializeEvents();
}

void WorldEventsController::InitializeEvents() {
  // All three references must be set, as each is called without a test.
  for (Ref<WorldEvent> event : {earthquakeWorldEvent, fogWorldEvent, thunderWorldEvent})
    event->InitializeInLevel(currentLevelData);
}

}  // namespace Logic::Global::WorldEvents
