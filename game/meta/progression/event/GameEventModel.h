#pragma once
#include "game/modes/tankworld/models/framework/GameModeModel.h"

namespace Logic::Global::GameEvents {
ENUM(EventState, WaitingForPromo, WaitingForStart, Active, Ended)

// Least form: the event is over.
class GameEventModel : public GameMode::GameModeModel {
 public:
  bool restartAvailable = true;
  FIELDS(GameEventModel, GameModeModel, restartAvailable)

  EventState GetEventState() const { return EventState::Ended; }
};
}  // namespace Logic::Global::GameEvents
