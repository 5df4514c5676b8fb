#pragma once
#include "game/data/records/level/GameSeason.h"
#include "game/modes/tankworld/models/framework/GameModeModel.h"
#include "runtime/calendar/DateTime.h"

namespace Logic::Global::GameEvents {
ENUM(EventState, WaitingForPromo, WaitingForStart, Active, Ended)

// What the seasonal event is called and when it runs. The dates only tell the time: the event is over whatever they
// say.
class GameEventModel : public GameMode::GameModeModel {
 public:
  bool restartAvailable = false;
  GameSeason eventSeason = GameSeason::Winter;
  std::string beginFirstPromoDateStr = "2020-12-16", beginDateStr = "2020-12-19", expirationDateStr = "2021-01-04";
  FIELDS(GameEventModel, GameModeModel, restartAvailable, eventSeason, beginFirstPromoDateStr, beginDateStr,
         expirationDateStr)

  void Initialize();

  EventState GetEventState() const { return EventState::Ended; }
  bool IsDisabledBeforeStarted() const { return true; }

  DateTime GetBeginDate() const { return beginDate; }
  DateTime GetExpirationDate() const { return expirationDate; }
  DateTime CurrentDateTime() const;
  // Negative once the date has passed.
  TimeSpan GetTimeToStart() const { return beginDate - CurrentDateTime(); }
  TimeSpan GetTimeToFinish() const { return expirationDate - CurrentDateTime(); }

 private:
  DateTime ReadDate(const std::string& keySuffix, std::string& text, const std::string& what, DateTime fallback) const;

  DateTime beginFirstPromoDate, beginDate, expirationDate;
};

class ChristmasEventMainModel : public GameEventModel {
  FIELDS(ChristmasEventMainModel, GameEventModel)
};
}  // namespace Logic::Global::GameEvents
