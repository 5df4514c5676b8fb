#pragma once
#include "game/core/util/Singleton.h"

enum class LeaderboardType : int;

ENUM(TankLeaderboardType, None = 0, TankEndless = 1)

// One of the platform's leaderboards. It does nothing while the player is signed out.
class LeaderboardItem {
 public:
  LeaderboardItem(TankLeaderboardType type, std::string id) : leaderboardType(type), androidId(std::move(id)) {}

  TankLeaderboardType LeaderboardType() const { return leaderboardType; }
  void ShowLeaderboard() const;
  void PostScore(int bestScore) const;

 private:
  bool IsReachable() const;

  TankLeaderboardType leaderboardType;
  std::string androidId;
};

// Posts scores to the platform's leaderboards, and opens them. Only the tank's endless road has one.
class Leaderboard : public Singleton<Leaderboard> {
 public:
  std::string tankEndlessId = "GrindleTankEndless";  // as the platform's console issues it
  FIELDS(Leaderboard, Singleton, tankEndlessId)

  void ShowLeaderboard(TankLeaderboardType type) const;
  void PostScore(TankLeaderboardType type, int score) const;
  void ShowLeaderboard(LeaderboardType /*type*/) const {}
  void PostScore(LeaderboardType /*type*/, int /*score*/) const {}

 private:
  void Initialize() override { leaderboardItems = {{TankLeaderboardType::TankEndless, tankEndlessId}}; }

  std::vector<LeaderboardItem> leaderboardItems;
};
