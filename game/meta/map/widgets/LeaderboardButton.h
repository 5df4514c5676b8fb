/*
 * Opens the leaderboard at once if the play service and its user are both ready, and otherwise
 * starts a sign-in and opens it when a connection event arrives. The flag isSigningIn links the
 * press to that later event.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/services/saves/Leaderboard.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "runtime/canvas/controls/Button.h"

// Opens the leaderboard of the tank's endless road, after signing in if need be.
class LeaderboardButton : public Component {
  FIELDS(LeaderboardButton, Component)

 public:
  void ShowLeaderboard() {
    isSigningIn = true;
    if (PlayService_SavedGame::GetStatus_PlayService() && PlayService_SavedGame::GetStatus_PlayUser())
      OpenLeaderboard();
    else
      PlayService_SavedGame::Instance().PlayService_SignIN();
  }
  void Connected() {
    // The events also come from sign-ins begun elsewhere; without a press before them they open
    // nothing.
    if (isSigningIn) OpenLeaderboard();
  }
  void OpenLeaderboard() {
    // Cleared first, as both events may follow one sign-in and the second must not open the board
    // again.
    isSigningIn = false;
    Leaderboard::Instance().ShowLeaderboard(TankLeaderboardType::TankEndless);
  }

  void OnCreated() override {
    Get<Button>()->clicked.Add(this, &LeaderboardButton::ShowLeaderboard);
    EventManager::pGamesConnectionCompleted.Add(this, &LeaderboardButton::Connected);
    EventManager::pGamesAuthenticated.Add(this, &LeaderboardButton::Connected);
  }
  void OnDestroyed() override {
    EventManager::pGamesConnectionCompleted.Remove(this, &LeaderboardButton::Connected);
    EventManager::pGamesAuthenticated.Remove(this, &LeaderboardButton::Connected);
  }

 private:
  bool isSigningIn = false;
};
