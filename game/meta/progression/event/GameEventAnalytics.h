#pragma once
#include "game/modes/tankworld/models/framework/GameModeAnalytics.h"

namespace Logic::Global::GameEvents {
// Tells how the event's levels end, and which presents are opened.
class GameEventAnalytics : public GameMode::GameModeAnalytics {
 public:
  void OnGameEnded(bool isWin) override;
  virtual void SendEndGameAnalytics(bool isWin);
  void OnPresentOpened(int presentId);
};
}  // namespace Logic::Global::GameEvents
