/*
 * Declares static hooks for reporting steps of the battle pass, its daily and weekly tasks, and
 * the endless mode's stairs, continue offers and bonuses. The class holds no state, so a call
 * needs no instance. The menu and window click hooks have their bodies here: they put a prefix for
 * the button's place before its name and pass it to PassButtonClick, so both kinds of click take
 * the same path.
 */
#pragma once
#include <string>

namespace Logic::Global::BattlePass {

// The events of the battle pass, and those of the endless mode's stairs, continue and bonuses.
class BattlePassAnalytics {
 public:
  static void BattlePassPurchased(bool withExtra);
  static void PassEtherPurchase(int etherCount);
  static void PassRewardReached(int rewardIndex);
  static void PassRewardTaken(int rewardIndex, bool isPremium);
  static void PassLootBoxOpen(bool isPremium);
  static void DailyTaskCompleted(const std::string& itemName);
  static void DailyTaskGenerated(const std::string& itemName);
  static void DailyTaskRewardTaken(const std::string& itemName, bool isPremium);
  static void DailyTaskReroll(const std::string& itemName, bool isPremium, int rerollCost);
  static void WeeklyTaskCompleted(const std::string& itemName);
  static void WeeklyTaskGenerated(const std::string& itemName);
  static void WeeklyTaskRewardTaken(const std::string& itemName, bool isPremium);
  static void WeeklyTaskReroll(const std::string& itemName, bool isPremium, int rerollCost);
  static void WeeklyTaskBarRewardTaken(int weekIndex, bool isPremium);
  static void WeeklyTaskOldWeekPurchase(int weekIndex, int cost);
  static void PassButtonClick(const std::string& itemName);
  // A button called "Play" is passed on as "Menu_Play", which keeps it apart from one of the same
  // name in a window.
  static void MainMenuPassButtonClick(const std::string& buttonName) { PassButtonClick("Menu_" + buttonName); }
  static void WindowPassButtonClick(const std::string& buttonName) { PassButtonClick("Window_" + buttonName); }

  static void StairInfoClicked(int stairIndex);
  static void StairInfoBonusInfoClicked(const std::string& bonusName);
  static void StairTaskGenerated(const std::string& bonusName);
  static void StairTaskCompleted(int stairIndex, const std::string& bonusName);
  static void EndlessContinuePropose(int goldCount, int gemCount);
  static void EndlessContinueResult(const std::string& result);
  static void EndlessBonusActivation(const std::string& bonusName);
  static void EndlessBonusDeactivation(const std::string& bonusName);
};

}  // namespace Logic::Global::BattlePass
