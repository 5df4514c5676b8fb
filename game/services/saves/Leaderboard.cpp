/*
 * Passes a request to show a leaderboard or post a score to each item of the given type, and from
 * there to the game service. An item drops the request if it has no id or the player is signed
 * out.
 */
#include "game/services/saves/Leaderboard.h"

#include "game/services/saves/PlayService_SavedGame.h"
#include "runtime/Log.h"

bool LeaderboardItem::IsReachable() const {
  return !androidId.empty() && PlayService_SavedGame::GetStatus_PlayService();
}

void LeaderboardItem::ShowLeaderboard() const {
  if (!IsReachable()) return;
  Log::Note("_____ShowLeaderboard()__" + androidId);
  GameService::Current().ShowLeaderboard(androidId);
}

void LeaderboardItem::PostScore(int bestScore) const {
  if (IsReachable()) GameService::Current().ReportScore(androidId, bestScore);
}

void Leaderboard::ShowLeaderboard(TankLeaderboardType type) const {
  for (const LeaderboardItem& item : leaderboardItems)
    if (item.LeaderboardType() == type) item.ShowLeaderboard();
}

void Leaderboard::PostScore(TankLeaderboardType type, int score) const {
  for (const LeaderboardItem& item : leaderboardItems)
    if (item.LeaderboardType() == type) item.PostScore(score);
}
