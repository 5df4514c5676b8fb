#pragma once
#include "game/data/records/level/GameSeason.h"
#include "game/modes/tankworld/models/framework/GameModeModel.h"

namespace Logic::Global::GameEvents {
ENUM(EventState, WaitingForPromo, WaitingForStart, Active, Ended)

// Least form: the event is over.
class GameEventModel : public GameMode::GameModeModel {
 public:
  bool restartAvailable = true;
  GameSeason eventSeason = GameSeason::Event;
  FIELDS(GameEventModel, GameModeModel, eventSeason, restartAvailable)

  EventState GetEventState() const { return EventState::Ended; }
};
}  // namespace Logic::Global::GameEvents
