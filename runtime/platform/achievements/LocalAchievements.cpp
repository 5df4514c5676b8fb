#include "runtime/platform/StandIn.h"
#include "runtime/platform/achievements/AchievementService.h"

namespace {
// Remembers for as long as the game runs. The setting "completed" names one that was earned on another device.
class LocalAchievements final : public AchievementService, public StandIn {
 public:
  LocalAchievements() : StandIn("achievements") {}

  void ReportCompleted(const std::string& id, std::function<void(bool)> answer) override {
    Note("completed " + id);
    if (!Fails()) completed.insert(id);
    // Success is settled now, so a late answer does not change with the manner.
    Answer([answer, success = !Fails()] { answer(success); });
  }

  void Load(const std::vector<std::string>& ids, std::function<void(std::vector<State>)> answer) override {
    std::vector<State> states;
    // Each id asked for gets a state, also one that is not completed; when the service fails, the
    // list stays empty.
    for (const std::string& id : ids)
      if (!Fails()) states.push_back({id, completed.contains(id)});
    Answer([answer, states] { answer(states); });
  }

  bool Set(const std::string& setting, const std::string& value) override {
    if (setting == "completed") completed.insert(value);
    return setting == "completed";
  }

 private:
  std::set<std::string> completed;
} localAchievements;
}  // namespace

AchievementService& AchievementService::Current() { return localAchievements; }
