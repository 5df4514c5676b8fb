#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "runtime/calendar/TimeSpan.h"

// The platform's account for games: sign-in, leaderboards, progress of achievements and saved games. Answers may come
// from any thread, or never.
class GameService {
 public:
  enum class RequestStatus { None, Success, Failure };
  struct Achievement {
    std::string id;
    double percentCompleted = 0;
    bool completed = false;
  };
  struct SavedGameUpdate {
    TimeSpan playedTime;
    std::string description;
    std::string coverImage;  // a PNG picture, or empty
  };

  static GameService& Current();
  virtual ~GameService() = default;

  virtual void Activate() = 0;
  virtual void Authenticate(std::function<void(bool success, std::string error)> answer) = 0;
  virtual void ShowLeaderboard(const std::string& id) = 0;  // without an id, all of them
  virtual void ReportScore(const std::string& id, int64_t score) = 0;
  virtual void LoadAchievements(std::function<void(std::vector<Achievement>)> answer) = 0;
  virtual void ReportProgress(const std::string& id, double percent, std::function<void(bool success)> answer) = 0;
  virtual void Commit(const std::string& game, const SavedGameUpdate& update, const std::string& bytes,
                      std::function<void(RequestStatus)> answer) = 0;
};
