#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/content/Asset.h"

namespace Logic::Global::GameEvents {
ENUM(EventState, WaitingForPromo, WaitingForStart, Active, Ended)

// Least form: the event is over, and has a map and a level scene.
class GameEventModel : public Asset {
 public:
  SceneIndex MapScene = SceneIndex::ChristmasMapScene;
  SceneIndex GameScene = SceneIndex::ChristmasLevelScene;
  bool restartAvailable = true;
  FIELDS(GameEventModel, Asset, MapScene, GameScene, restartAvailable)

  EventState GetEventState() const { return EventState::Ended; }
};
}  // namespace Logic::Global::GameEvents
