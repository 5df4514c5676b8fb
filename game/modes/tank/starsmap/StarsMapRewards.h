#pragma once
#include <array>
#include <optional>
#include <string>

namespace Logic::Global::GameMode::TankMode {

// Every page of ten tank levels has three rewards for its stars. Each is paid once.
class StarsMapRewards {
 public:
  static constexpr const char* SavePrefName = "TankMode_StarMap_Reward_";
  static constexpr int LevelsOnPage = 10, RewardsOnPage = 3;
  static constexpr std::array<int, RewardsOnPage> StarsForAchievements{20, 25, 30}, DefaultRewardValues{50, 100, 200};

  static int GetReawrdForPage(int achievId, int pageId);  // in gold
  static bool CanGetReward(int achievId, int pageId);     // it is earned
  static bool IsRewardReceived(int achievId, int pageId);
  static bool IsRewardWaiting(int achievId, int pageId);
  static std::optional<int> FirstPageWithWaitingReward(int pages);
  static bool IsAnyRewardNotReceived();  // on the full pages
  static void GiveReward(int achievId, int pageId);
  static int GetStarsForCurrentBlock(int pageId);
  static int StarsOfLevel(int index);  // 0 for one that does not exist
  static std::string GetPrefName(int achievId, int pageId);
  static void ClearProgress(int pageId);
};

}  // namespace Logic::Global::GameMode::TankMode
