/*
 * Builds the events of the battle pass and of endless mode's continues and bonuses, and hands them
 * to GameMessages::SendAnalyticsEvent. The methods keep no state of their own and differ in the
 * event's name and its parameters. Those strings identify the data, so a renamed one no longer
 * matches what was sent before. Most values go out as the caller gave them; the tier, the level
 * progress and the endless run's figures are looked up or converted here. PassButtonClick alone
 * uses the answer of the send, and remembers something between runs.
 */
#include "game/monetisation/analytics/features/BattlePassAnalytics.h"

#include "game/data/progress/DataManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::BattlePass {
namespace {
// The two tier names are sent as they stand, so the pass, reward and task events can be grouped by
// the same words.
std::string Tier(bool isPremium) { return isPremium ? "Premium" : "Simple"; }
// Read at the moment of sending, so it tells how far the player was at that time.
// DataManager::instance must exist by then.
int LevelProgress() { return DataManager::instance->LastOpenedLevel; }
}  // namespace

// The flag goes through Tier: a purchase with the extra is sent as "Premium", one without it as
// "Simple".
void BattlePassAnalytics::BattlePassPurchased(bool withExtra) {
  GameMessages::SendAnalyticsEvent("BattlePass_PassPurchase",
                                   {{"item_name", Tier(withExtra)}, {"LevelProgress", LevelProgress()}});
}

// Sends the amount bought but no price.
void BattlePassAnalytics::PassEtherPurchase(int etherCount) {
  GameMessages::SendAnalyticsEvent("BattlePass_EtherPurchase",
                                   {{"ItemCount", etherCount}, {"LevelProgress", LevelProgress()}});
}

// Sends neither tier nor level progress, as reaching a reward is reported apart from taking it;
// PassRewardTaken adds both.
void BattlePassAnalytics::PassRewardReached(int rewardIndex) {
  GameMessages::SendAnalyticsEvent("BattlePass_RewardReached", {{"ItemIndex", rewardIndex}});
}

// The index says which reward it was, so item_name is free to carry the tier.
void BattlePassAnalytics::PassRewardTaken(int rewardIndex, bool isPremium) {
  GameMessages::SendAnalyticsEvent(
      "BattlePass_RewardReceived",
      {{"ItemIndex", rewardIndex}, {"item_name", Tier(isPremium)}, {"LevelProgress", LevelProgress()}});
}

void BattlePassAnalytics::PassLootBoxOpen(bool isPremium) {
  GameMessages::SendAnalyticsEvent("BattlePass_LootBoxOpen",
                                   {{"item_name", Tier(isPremium)}, {"LevelProgress", LevelProgress()}});
}

// The daily task events share itemName as their key: the same name must be passed when a task is
// generated, completed, taken or rerolled, or its steps cannot be matched.
void BattlePassAnalytics::DailyTaskCompleted(const std::string& itemName) {
  GameMessages::SendAnalyticsEvent("BattlePass_DailyTask_Completed", {{"item_name", itemName}});
}

void BattlePassAnalytics::DailyTaskGenerated(const std::string& itemName) {
  GameMessages::SendAnalyticsEvent("BattlePass_DailyTask_Generated", {{"item_name", itemName}});
}

// Here item_name holds the task, so the tier moves to item_category, unlike in the pass events
// above.
void BattlePassAnalytics::DailyTaskRewardTaken(const std::string& itemName, bool isPremium) {
  GameMessages::SendAnalyticsEvent("BattlePass_DailyTask_Taken",
                                   {{"item_category", Tier(isPremium)}, {"item_name", itemName}});
}

// The cost is sent as Gem_value, so it has to be an amount of gems.
void BattlePassAnalytics::DailyTaskReroll(const std::string& itemName, bool isPremium, int rerollCost) {
  GameMessages::SendAnalyticsEvent(
      "BattlePass_DailyTask_Reroll",
      {{"item_category", Tier(isPremium)}, {"item_name", itemName}, {"Gem_value", rerollCost}});
}

// The weekly events mirror the daily ones with the same parameters under their own event names; a
// change to one set usually belongs in the other.
void BattlePassAnalytics::WeeklyTaskCompleted(const std::string& itemName) {
  GameMessages::SendAnalyticsEvent("BattlePass_WeeklyTask_Completed", {{"item_name", itemName}});
}

void BattlePassAnalytics::WeeklyTaskGenerated(const std::string& itemName) {
  GameMessages::SendAnalyticsEvent("BattlePass_WeeklyTask_Generated", {{"item_name", itemName}});
}

void BattlePassAnalytics::WeeklyTaskRewardTaken(const std::string& itemName, bool isPremium) {
  GameMessages::SendAnalyticsEvent("BattlePass_WeeklyTask_Taken",
                                   {{"item_category", Tier(isPremium)}, {"item_name", itemName}});
}

void BattlePassAnalytics::WeeklyTaskReroll(const std::string& itemName, bool isPremium, int rerollCost) {
  GameMessages::SendAnalyticsEvent(
      "BattlePass_WeeklyTask_Reroll",
      {{"item_category", Tier(isPremium)}, {"item_name", itemName}, {"Gem_value", rerollCost}});
}

// The week goes out as passed, with no 1 added, unlike the wave in EndlessContinuePropose.
void BattlePassAnalytics::WeeklyTaskBarRewardTaken(int weekIndex, bool isPremium) {
  GameMessages::SendAnalyticsEvent("BattlePass_WeeklyTask_BarRewardTaken",
                                   {{"item_category", Tier(isPremium)}, {"item_value", weekIndex}});
}

// The cost goes under Money_value, where the rerolls use Gem_value, so the two kinds of spending
// are not summed together.
void BattlePassAnalytics::WeeklyTaskOldWeekPurchase(int weekIndex, int cost) {
  GameMessages::SendAnalyticsEvent("BattlePass_WeeklyTask_OldWeekPurchase",
                                   {{"Money_value", cost}, {"item_value", weekIndex}});
}

void BattlePassAnalytics::PassButtonClick(const std::string& itemName) {
  // The item's name is itself the key in Saved, so it must differ from keys used for other things.
  // The first click sends first_click 1 and later ones send 0, in later runs too.
  bool isFirst = !Saved::Has(itemName);
  bool isAccepted = GameMessages::SendAnalyticsEvent("BattlePass_ButtonClick",
                                                     {{"item_name", itemName}, {"first_click", isFirst ? 1 : 0}});
  // Marked only when the event was accepted; after a refused one the next click still counts as
  // the first.
  if (isFirst && isAccepted) Saved::SetInt(itemName, 1);
}

// Here item_name is a number, the stair's index, while the task events put text under the same
// parameter.
void BattlePassAnalytics::StairInfoClicked(int stairIndex) {
  GameMessages::SendAnalyticsEvent("BattlePass_StairInfo", {{"item_name", stairIndex}});
}

void BattlePassAnalytics::StairInfoBonusInfoClicked(const std::string& bonusName) {
  GameMessages::SendAnalyticsEvent("BattlePass_StairBonusInfo", {{"item_name", bonusName}});
}

void BattlePassAnalytics::StairTaskGenerated(const std::string& bonusName) {
  GameMessages::SendAnalyticsEvent("BattlePass_StairTask_Generated", {{"bonus_name", bonusName}});
}

// The stair takes item_name, so the bonus has a parameter of its own, the same one that
// StairTaskGenerated uses to name it.
void BattlePassAnalytics::StairTaskCompleted(int stairIndex, const std::string& bonusName) {
  GameMessages::SendAnalyticsEvent("BattlePass_StairTask_Completed",
                                   {{"item_name", stairIndex}, {"bonus_name", bonusName}});
}

// Wave and kills are read from the running endless game, so this must be called before they are
// reset. The wave counts from 0 there and from 1 in the event: index 4 is sent as 5. The
// parameters are matched by name, so gems may stand before gold here although the arguments come
// the other way round.
void BattlePassAnalytics::EndlessContinuePropose(int goldCount, int gemCount) {
  GameMessages::SendAnalyticsEvent("Endless_ContinueShow", {{"WaveIndex", EndlessAccessModule::CurrentWaveIndex() + 1},
                                                            {"Killed_value", EndlessAccessModule::EnemyKilledCount()},
                                                            {"Gem_value", gemCount},
                                                            {"Money_value", goldCount}});
}

// Carries just the result; the wave and the prices are in the Endless_ContinueShow event.
void BattlePassAnalytics::EndlessContinueResult(const std::string& result) {
  GameMessages::SendAnalyticsEvent("Endless_ContinueResult", {{"Item_state", result}});
}

// Pairs with EndlessBonusDeactivation: pass both the same name, so that the start and end of a
// bonus can be matched.
void BattlePassAnalytics::EndlessBonusActivation(const std::string& bonusName) {
  GameMessages::SendAnalyticsEvent("Endless_BonusActivation", {{"item_name", bonusName}});
}

void BattlePassAnalytics::EndlessBonusDeactivation(const std::string& bonusName) {
  GameMessages::SendAnalyticsEvent("Endless_BonusDeactivation", {{"item_name", bonusName}});
}

}  // namespace Logic::Global::BattlePass
