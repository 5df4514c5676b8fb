#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/content/Asset.h"

namespace Logic::Global::GameEvents {
ENUM(EventState, WaitingForPromo, WaitingForStart, Active, Ended)

// Least form: the event is over, and has a map.
class GameEventModel : public Asset {
 public:
  SceneIndex MapScene = SceneIndex::ChristmasMapScene;
  FIELDS(GameEventModel, Asset, MapScene)

  EventState GetEventState() const { return EventState::Ended; }
};
}  // namespace Logic::Global::GameEvents
