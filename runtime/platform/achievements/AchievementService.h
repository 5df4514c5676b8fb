#pragma once
#include <functional>
#include <string>
#include <vector>

// The platform's list of what the player has achieved. Answers may come from any thread, or never.
class AchievementService {
 public:
  struct State {
    std::string id;
    bool completed = false;
  };

  static AchievementService& Current();
  virtual ~AchievementService() = default;

  virtual void ReportCompleted(const std::string& id, std::function<void(bool success)> answer) = 0;
  // Those of the signed-in player, among the ones that the game has.
  virtual void Load(const std::vector<std::string>& ids, std::function<void(std::vector<State>)> answer) = 0;
};
