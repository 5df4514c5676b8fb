#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

// Least form: counts the levels won.
struct ServiceLoginTipData {
  int tipAllowed = 1;

  int targetSingleForLeaderboard = 50, targetSingleForAchievements = 100;
  bool singleLeaderboardCanBeShowed = false, singleAchievementCanBeShowed = false;

  void SingleProgress(int progress) {
    singleLeaderboardCanBeShowed |= tipAllowed && progress >= targetSingleForLeaderboard;
    singleAchievementCanBeShowed |= tipAllowed && progress >= targetSingleForAchievements;
  }

  void LevelProgress() {
    if (tipAllowed) Saved::SetInt("LevelProgressForTip", Saved::GetInt("LevelProgressForTip") + 1);
  }
};

// Least form: holds the data of the sign-in tips.
class PlayService_SavedGame : public Singleton<PlayService_SavedGame> {
  FIELDS(PlayService_SavedGame, Singleton)

 public:
  ServiceLoginTipData tipData;

  // Whether the player has switched the platform's game service on.
  static bool GetStatus_PlayService() { return Saved::GetInt("statplayservice") == 1; }
  static bool GetStatus_PlayUser() { return true; }
  void ShowSelectUI() {}
  void PlayService_SignIN() { EventManager::pGamesConnectionCompleted(); }  // without a service it ends at once
  void PlayService_SignOUT() {
    Saved::SetInt("statplayservice", 0);
    Saved::SetInt("statplayserviceuser", 0);
  }
};
