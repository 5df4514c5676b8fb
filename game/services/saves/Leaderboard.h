#pragma once
#include "game/core/util/Singleton.h"
#include "game/services/saves/LeaderboardType.h"

ENUM(TankLeaderboardType, None = 0, TankEndless = 1)

// Least form: nobody is signed in, so no score is posted.
class Leaderboard : public Singleton<Leaderboard> {
  FIELDS(Leaderboard, Singleton)

 public:
  void PostScore(TankLeaderboardType /*type*/, int /*score*/) {}
  void PostScore(LeaderboardType /*type*/, int /*score*/) {}
  void ShowLeaderboard(TankLeaderboardType /*type*/) {}
};
